// What a phone's system remembers for the app.
const KEY = 'notifications-allowed';

let withoutStorage = false;

export const isAllowed = () => {
  try {
    return localStorage.getItem(KEY) === 'true';
  } catch {
    return withoutStorage;
  }
};

export const setAllowed = (allowed: boolean) => {
  try {
    localStorage.setItem(KEY, String(allowed));
  } catch {
    withoutStorage = allowed;
  }
};
