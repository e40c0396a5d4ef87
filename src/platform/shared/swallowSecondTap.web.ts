/** For a click's capture phase: the second half of a double tap isn't meant for what the first has brought or uncovered. */
export const swallowSecondTap = (click: MouseEvent) => click.detail > 1 && click.stopPropagation();
