/**
 * Turns a text table into records as the module loads, one record for each line and in the same
 * order. Each line is cut at fixed positions into a code and a name. The code is then looked up in
 * two lists to set the flags, so its spelling must match in both places.
 */
type USState = { name: string; abbreviation: string; territory: boolean; contiguous: boolean };

const TERRITORIES = ['AS', 'FM', 'GU', 'MH', 'MP', 'PW', 'PR', 'VI'];
/**
 * Includes the territories, so none of them can be contiguous. DC is in neither list: it is
 * contiguous and not a territory.
 */
const NON_CONTIGUOUS = [...TERRITORIES, 'AK', 'HI'];

const STATES = `
AL Alabama
AK Alaska
AS American Samoa
AZ Arizona
AR Arkansas
CA California
CO Colorado
CT Connecticut
DE Delaware
DC District Of Columbia
FM Federated States Of Micronesia
FL Florida
GA Georgia
GU Guam
HI Hawaii
ID Idaho
IL Illinois
IN Indiana
IA Iowa
KS Kansas
KY Kentucky
LA Louisiana
ME Maine
MH Marshall Islands
MD Maryland
MA Massachusetts
MI Michigan
MN Minnesota
MS Mississippi
MO Missouri
MT Montana
NE Nebraska
NV Nevada
NH New Hampshire
NJ New Jersey
NM New Mexico
NY New York
NC North Carolina
ND North Dakota
MP Northern Mariana Islands
OH Ohio
OK Oklahoma
OR Oregon
PW Palau
PA Pennsylvania
PR Puerto Rico
RI Rhode Island
SC South Carolina
SD South Dakota
TN Tennessee
TX Texas
UT Utah
VT Vermont
VI Virgin Islands
VA Virginia
WA Washington
WV West Virginia
WI Wisconsin
WY Wyoming
`;

/** The states of the US, its capital and its territories, by name. */
export const usStates: readonly USState[] = STATES.trim()
  .split('\n')
  .map((line) => {
    // "AK Alaska" gives "AK", and the name starts at index 3, after the space.
    const abbreviation = line.slice(0, 2);
    return {
      name: line.slice(3),
      abbreviation,
      territory: TERRITORIES.includes(abbreviation),
      contiguous: !NON_CONTIGUOUS.includes(abbreviation),
    };
  });
