import { act } from '@testing-library/react-native';

/** Lets so many milliseconds pass on the fake clock, and whatever has been answered be taken in and drawn. */
export const wait = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
