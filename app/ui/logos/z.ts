/** The corners of the Z of the name. Its slope is the house's only ornament. */
export const Z = '2.8,2.8 22,2.8 22,8.2 10.6,18.3 22,18.3 19.2,23.9 0,23.9 0,18.5 11.4,8.4 0,8.4';
