/** Provinces with their regions, and roads on which something may stand in the way. */
export interface Region {
  /**
   * Must be unique across all provinces, because a region is looked up in one flat list and the
   * first match wins. Its parity also picks the camera picture.
   */
  id: string;
  /**
   * Shown as the town of an incident, and the source of the region's push topic.
   */
  name: string;
  /** Without any, nothing ever happens there. */
  roads: string[];
}
/**
 * One province with its regions, not a list of roads.
 */
export interface Roads {
  /**
   * Numbered apart from the regions: "3" is KwaZulu-Natal here and Johannesburg among the regions,
   * so the two kinds of id can't be exchanged.
   */
  id: string;
  name: string;
  regions: Region[];
}

/** Where the storm of the news day is. */
export const WEST_COAST = '14';

/**
 * Called without roads, it leaves an empty list, which is how Karoo, Kalahari and Mahikeng stay
 * quiet.
 */
const region = (id: string, name: string, ...roads: string[]): Region => ({ id, name, roads });

/**
 * The order of roads matters: incidents fall on the first one, two or more of a region's list, so
 * the road named first is hit in every period and the last one least often.
 */
export const provinces: Roads[] = [
  {
    id: '1',
    name: 'Gauteng',
    regions: [
      region('3', 'Johannesburg', 'M1 North at Empire Road', 'N3 South at Linksfield', 'N1 East at 14th Avenue'),
      region('4', 'Pretoria', 'N1 South at Atterbury', 'N14 at Brakfontein', 'R21 North at Nellmapius'),
      region('5', 'Ekurhuleni', 'R24 at Barbara Road', 'N12 East at Voortrekker', 'R21 South at Benoni'),
    ],
  },
  {
    id: '2',
    name: 'Western Cape',
    regions: [
      region('11', 'Cape Town', 'N1 Inbound at Koeberg', 'N2 Inbound at Borcherds Quarry', 'M3 at Newlands'),
      region('12', 'Boland', 'N1 at Huguenot Tunnel', 'R44 at Stellenbosch', 'R43 at Worcester'),
      region('13', 'Garden Route', 'N2 at George', 'N2 at Kaaimans Pass', 'N12 at Outeniqua Pass'),
      region(WEST_COAST, 'West Coast', 'N7 North', 'R27 at the lagoon'),
      region('15', 'Karoo'),
    ],
  },
  {
    id: '3',
    name: 'KwaZulu-Natal',
    regions: [
      region('21', 'Durban', 'N2 South at Spaghetti Junction', 'M4 at Umhlanga', 'M7 at Edwin Swales'),
      region('22', 'Pietermaritzburg', 'N3 at Town Hill', 'N3 at Hilton', 'R33 at Greytown Road'),
    ],
  },
  {
    id: '4',
    name: 'Eastern Cape',
    regions: [
      region('31', 'Gqeberha', 'N2 at Kragga Kamma', 'M4 Settlers Way', 'R75 at Uitenhage Road'),
      region('32', 'Buffalo City', 'N2 at East London', 'R72 at Airport Road', 'N6 at Beacon Bay'),
    ],
  },
  {
    id: '5',
    name: 'Free State',
    regions: [region('41', 'Bloemfontein', 'N1 at Curie Avenue', 'N8 at Airport Road', 'N6 at Vereeniging Drive')],
  },
  {
    id: '6',
    name: 'Northern Cape',
    regions: [region('51', 'Kimberley', 'N12 at Bultfontein Road', 'N8 at the airport'), region('52', 'Kalahari')],
  },
  {
    id: '7',
    name: 'Mpumalanga',
    regions: [
      region('61', 'Mbombela', 'N4 at Montrose', 'R40 at White River'),
      region('62', 'Highveld', 'N4 at Middelburg', 'N12 at Ogies', 'N17 at Secunda'),
    ],
  },
  {
    id: '8',
    name: 'Limpopo',
    regions: [region('71', 'Polokwane', 'N1 North at the ring road', 'R71 at Magoebaskloof')],
  },
  {
    id: '9',
    name: 'North West',
    regions: [region('81', 'Rustenburg', 'N4 at Kroondal', 'R24 at Olifantsnek'), region('82', 'Mahikeng')],
  },
];
