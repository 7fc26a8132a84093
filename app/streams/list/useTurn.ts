/** Whether a row may be drawn yet. On phones at once: there the list scrolls on while its rows are made. */
export const useTurn = (_isUrgent: boolean): boolean => true;
