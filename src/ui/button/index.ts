/** The door for code outside the kit; the kit's own modules import each other. */
export { BlockButton } from './BlockButton';
export { Button } from './Button';
export { ButtonCheckbox } from './ButtonCheckbox';
export { ButtonContinueAs } from './ButtonContinueAs';
export { ButtonInfo } from './ButtonInfo';
export { ButtonRounded } from './ButtonRounded';
export { BUTTON_SIZE_TYPES, BUTTON_STATES, BUTTON_VARIANTS, BUTTON_VARIANTS_SCHEMA } from './buttonSchema';
export { CameraButton } from './CameraButton';
export { CloseButton } from './CloseButton';
export { LinkButton } from './Link';
export { RecyclingBag } from './RecyclingBag';
export { StoryBookButton } from './StoryBookButton';
