import { Toaster, type ToasterProps } from './Toaster';
import { TOASTER_VARIANTS } from './toasterVariants';

export const ToasterSuccess = (props: ToasterProps) => <Toaster variant={TOASTER_VARIANTS.SUCCESS} {...props} />;
export const ToasterError = (props: ToasterProps) => <Toaster variant={TOASTER_VARIANTS.ERROR} {...props} />;
export const ToasterInfo = (props: ToasterProps) => <Toaster variant={TOASTER_VARIANTS.INFO} {...props} />;
export const ToasterInfoLight = (props: ToasterProps) => <Toaster variant={TOASTER_VARIANTS.INFO_LIGHT} {...props} />;
export const ToasterGeneral = (props: ToasterProps) => <Toaster variant={TOASTER_VARIANTS.GENERAL} {...props} />;
