import { BehaviorSubject, filter, take } from 'rxjs';

/** What has reached the app from outside, a link or a notification, and is on its way to a screen. */
const underWay = new BehaviorSubject<object[]>([]);

/** Gives the function to call when it has opened, or failed. */
export const beginArrival = () => {
  const arrival = {};
  underWay.next([...underWay.value, arrival]);
  return () => underWay.next(underWay.value.filter((each) => each !== arrival));
};

/** Comes as soon as nothing is on its way. */
export const whenAllArrived = underWay.pipe(
  filter(({ length }) => length === 0),
  take(1),
);

export const forgetArrivals = () => underWay.next([]);
