/*
 * Checks the file log against a folder in memory: `mockNames` holds the files that exist,
 * `mockWritten` each line with its file's name.
 */
import { fileLog } from '.';

const mockNames = new Set<string>();
const mockWritten: string[] = [];
// Jest lifts this call above the import, so the classes may touch the two constants only in
// methods that run later.
jest.mock('expo-file-system', () => {
  class File {
    size = 0;
    name = '';
    constructor(...[, name]: [unknown, string]) {
      this.name = name;
    }
    get uri() {
      return this.name;
    }
    get exists() {
      return mockNames.has(this.name);
    }
    create = () => mockNames.add(this.name);
    delete = () => mockNames.delete(this.name);
    open = () => ({
      offset: 0,
      close: () => {},
      writeBytes: (bytes: Uint8Array) =>
        mockWritten.push(`${this.name}: ${new TextDecoder().decode(bytes).split(' ').slice(1).join(' ')}`),
    });
  }
  class Directory {
    exists = true;
    list = () => [...mockNames].map((name) => new File(this, name));
  }
  return { Directory, File, Paths: { document: '' } };
});

afterEach(() => jest.useRealTimers());

test('each kind of log has a file a day, and keeps seven of them', async () => {
  jest.useFakeTimers();
  for (let day = 1; day <= 9; day++) {
    jest.setSystemTime(Date.UTC(2027, 0, day));
    // On days 8 and 9 the app's oldest file goes, which leaves 3 to 9. The framework's two stay,
    // as each kind is counted by itself.
    if (day < 3) fileLog.write('ERROR', 'from the framework', 'framework');
    fileLog.write('WARN', 'from the app');
  }
  expect(await fileLog.files()).toEqual([
    ...[9, 8, 7, 6, 5, 4, 3].map((day) => `2027-01-0${day}.log`),
    ...[2, 1].map((day) => `logs_2027-01-0${day}.log`),
  ]);
  expect(mockWritten[0]).toBe('logs_2027-01-01.log: [ERROR] from the framework\n');
});
