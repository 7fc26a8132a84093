/** Provinces with their regions, and roads on which something may stand in the way. */
export interface Region {
  id: string;
  name: string;
  roads: string[];
}
export interface Roads {
  id: string;
  name: string;
  regions: Region[];
}

const region = (id: string, name: string, ...roads: string[]): Region => ({ id, name, roads });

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
];
