/** A title in the e-edition reader. */
export interface Publication {
  /**
   * The first item of a row in the table below. It is plain text that may hold spaces and signs,
   * as in "Plaas & Pad", so use `id` and not the name to tell titles apart.
   */
  name: string;
  /** What the reader library calls it. */
  id: string;
  /** The first month of its archive: "6-2018". */
  archiveStartDate?: string;
  /**
   * `titles` doesn't set it, so no entry of the table below has one, and code that reads it must
   * cope with undefined.
   */
  logoId?: string;
}

/**
 * Both kinds are required keys, so a kind without titles is an empty list and not a missing key. A
 * third kind added to this union won't compile until the table below has a list for it.
 */
export type Publications = Record<'magazines' | 'newspapers', Publication[]>;

/**
 * Turns compact rows into objects and keeps their order. The row ['Brisel', '8fb2f5be-…',
 * '6-2018'] becomes an object with name 'Brisel', that id and archiveStartDate '6-2018'. All three
 * items are strings, so the type checker can't notice two that are swapped: keep to name, id,
 * month. The month is written without a leading zero, and before the year. Although the interface
 * makes the start month optional, a row must give one.
 */
const titles = (rows: [name: string, id: string, archiveStartDate: string][]): Publication[] =>
  rows.map(([name, id, archiveStartDate]) => ({ name, id, archiveStartDate }));

/** The group's magazines and newspapers, in the order in which they are shown. */
export const publications: Publications = {
  magazines: titles([
    ['Brisel', '8fb2f5be-c221-57c6-a64b-784e2490d79b', '6-2018'],
    ['Merrowin', '69a8381e-14a1-5ff0-9b99-ec65f418108c', '3-2019'],
    ['Tolvane', '714800f2-effd-5c78-9885-2ad60534f096', '3-2019'],
    ['Kaptein', 'a3f47cce-de79-504c-ac4e-c811cceb83f8', '9-2020'],
    ['Plaas & Pad', 'b2db9845-63a0-5d56-a72f-6a5d5a9c5242', '1-2020'],
    ['Veldkyker', '1301e575-43ff-5744-8619-ab3e4ed59983', '5-2021'],
  ]),
  newspapers: titles([
    ['Ravelport', 'a1b281e5-f7bf-5b36-a8c1-009f8a9dddc5', '6-2018'],
    ['Stelvon', '0c23ea05-94c2-5b96-958a-a135feb185cc', '6-2018'],
    ['Gravelo', '21b26676-9864-509f-bd50-e50c7d1b1754', '6-2018'],
    ['Stelvon Saterdag', '33fe06df-88e8-51a3-96cd-42051f52ad81', '6-2018'],
    ['Gravelo Naweek', '63ac8455-e71f-5e90-9a96-e60fcf9ccb93', '6-2018'],
    ['Mercora Weekly', '93054f82-6e61-502a-82b7-63b9a9b41115', '2-2019'],
    ['Calderis', '138e0871-2a81-56d8-bff6-6803e3af12c8', '4-2019'],
    ['Calderis on Sunday', '769a3cea-771d-5356-90f8-3fe3ae3286d0', '4-2019'],
    ['Saldervlei Courier', 'b0523fad-ab82-5473-8b20-6a06d5300432', '1-2020'],
    ['Oudehoek Gazette', '7dddf679-91e7-5326-b3de-d0ceaae14ff6', '1-2020'],
    ['Steenkop Star', '996ab097-6b39-5514-afae-31e169aa8ad1', '1-2020'],
    ['Kleinrivier Nuus', '681e3989-e055-5c9a-a73e-1acd751b0777', '1-2020'],
    ['Doornspruit Express', '507caf6e-1074-572f-8abf-25835d980556', '1-2020'],
    ['Onderdrif Bode', 'a2d41d56-4643-5639-b3d3-9dd0afdd15fe', '1-2020'],
    ['Vinkelberg Herald', '1590735b-7755-5322-b92a-6ee7aa6c3a43', '1-2020'],
    ['Skulpkraal Tyd', '0231f69c-cf99-508d-af51-e5ed97bf9b9c', '1-2020'],
    ['Seekatbaai Echo', 'fe8c86b6-68d7-5403-b719-42ed28faf354', '1-2020'],
    ['Langvlerk Mail', 'ef4702e3-c89c-5b8d-b1dd-adb9f6e642ce', '1-2020'],
    ['Agterkrans Pos', '75965e57-8d8a-5434-aee8-1965a78c6115', '1-2020'],
    ['Mopanedrift Voice', 'a86365f8-7825-5e47-8a11-b3bffaa22655', '1-2020'],
    ['Rietkuilsdrif Beacon', 'c3a4bcaa-f3c5-5b3f-87e5-888a047823f5', '1-2020'],
    ['Ysterhoogte Record', '24b227e2-911f-5316-a62d-a95992165f1d', '1-2020'],
    ['Rooiklipspruit Nuus', '4ddc1ae1-64ea-5b2a-ae8d-9d35b6326b8e', '1-2020'],
    ['Witdoring Times', '0087f5e4-0255-51cd-b76f-958289ae6a79', '1-2020'],
    ['Tierkop Tribune', 'eadad6fc-0af6-5985-b132-8a5898d9aebe', '1-2020'],
    ['Soutpanspruit Pos', '0382a50b-9045-5c19-a677-a66ec0100eef', '1-2020'],
    ['Blinkstrand Weekly', 'aba7dc6e-4727-5f9b-83fd-47183d8ff016', '1-2020'],
    ['Kanariefontein Stem', 'b57d136c-6c68-5fce-bfce-82ba70394e58', '1-2020'],
    ['Weskus Week', '8c1ce6f6-1c10-50b5-a424-1f0586e9cf27', '7-2020'],
    ['Saldervlei Harbour News', '69d7903b-1f0b-5e7a-b3fe-7b739125f202', '7-2020'],
    ['Oudehoek Free Mail', '4c5f42ef-6a84-55d9-bf47-409d8ce8bd35', '7-2020'],
    ['Steenkop Mynwerker', '620c8ebb-9207-59cd-8f2a-af5cfd93fa2c', '10-2020'],
    ['Northern Farmer', 'c235d8e1-8b73-5e83-8a3a-6ccd06fb4159', '2-2021'],
    ['Valley Post', 'd9c43f8c-436e-52cd-9d9c-893a976fe799', '2-2021'],
    ['Bergrand Bulletin', 'c9f053c8-4197-578e-8323-16082ecd8adf', '2-2021'],
    ['Kusnuus', '0538ea5f-8ddb-57aa-9d35-58d6d3e837e3', '8-2021'],
    ['Township Voice', 'dfa8e930-61f6-5688-90ab-11270782c7a6', '8-2021'],
    ['The Saturday Pink', 'ee6cef85-33de-5f4d-b0db-8c1bf590f66b', '11-2021'],
  ]),
};
