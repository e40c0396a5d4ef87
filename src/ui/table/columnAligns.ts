export const columnAligns = { LEFT: 'flex-start', CENTER: 'center', RIGHT: 'flex-end' } as const;
export const columnAlignsVertical = { TOP: 'flex-start', CENTER: 'center', BOTTOM: 'flex-end' } as const;
export const columnSizes = { AUTO: 'auto' } as const;

export { columnAligns as TABLE_COLUMN_ALIGNS, columnAlignsVertical as TABLE_COLUMN_ALIGNS_VERTICAL };
