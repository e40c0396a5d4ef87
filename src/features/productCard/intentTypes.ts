export { TYPES } from '#/features/scanner/productIntents';
