// Invented people and businesses. Numbers are from the range kept for fiction (555-0100 to 555-0199).

// prettier-ignore
export const givenNames = [
  'Adele', 'Amara', 'Andre', 'Anika', 'Ben', 'Bianca', 'Caleb', 'Carmen', 'Chidi', 'Clara', 'Dana', 'Darius', 'Elena',
  'Elliot', 'Esther', 'Farid', 'Fiona', 'Gabriel', 'Grace', 'Hana', 'Hugo', 'Imani', 'Ines', 'Ivan', 'Jada', 'Jonas',
  'Kaito', 'Keira', 'Leila', 'Liam', 'Lucia', 'Marcus', 'Mei', 'Mila', 'Nadia', 'Noah', 'Olive', 'Omar', 'Paula', 'Priya',
  'Quinn', 'Rafael', 'Rosa', 'Samir', 'Sofia', 'Tariq', 'Teresa', 'Umar', 'Vera', 'Victor', 'Wendy', 'Yara', 'Yusuf', 'Zoe',
];

// prettier-ignore
export const familyNames = [
  'Abbott', 'Adeyemi', 'Alvarez', 'Barnes', 'Becker', 'Bianchi', 'Castillo', 'Chen', 'Cohen', 'Dalton', 'Diaz', 'Eriksen',
  'Farrell', 'Fischer', 'Garcia', 'Greene', 'Haddad', 'Hughes', 'Ibrahim', 'Ito', 'Jansen', 'Johnson', 'Kaplan', 'Kim',
  'Larsen', 'Lopez', 'Marsh', 'Mbeki', 'Moreau', 'Nakamura', "O'Connor", 'Okafor', 'Olsen', 'Patel', 'Petrov', 'Quintero',
  'Ramirez', 'Reyes', 'Rossi', 'Sandoval', 'Schmidt', 'Silva', 'Tanaka', 'Turner', 'Vargas', 'Walsh', 'Weber', 'Young', 'Zhang',
];

// prettier-ignore
export const companyNames = [
  'Alder & Finch Interiors', 'Bluebird Yoga', 'Cedar Lane Dental', 'Copper Kettle Cafe', 'Daybreak Landscaping',
  'Eastside Cycle Works', 'Fern Hill Florist', 'Golden Hour Photography', 'Harvest Moon Catering', 'Ironwood Carpentry',
  'Juniper Street Books', 'Lakeview Property Care', 'Maple Leaf Movers', 'Northgate Auto Repair', 'Oak & Anchor Pub',
  'Pebble Beach Pools', 'Quick Fix Plumbing', 'Riverside Pet Clinic', 'Silver Needle Tailors', 'Tidewater Accounting',
];

export const jobTitles = [
  'Owner',
  'Office manager',
  'Bookkeeper',
  'Head chef',
  'Event planner',
  'Site supervisor',
  'Buyer',
];

export const streets = [
  'Alder Street',
  'Bay Road',
  'Chestnut Avenue',
  'Dock Street',
  'Elm Court',
  'Harbor Drive',
  'Mill Lane',
  'Orchard Way',
];

/** Town, region, postal code and area code. */
export const towns = [
  ['Portland', 'OR', '97205', '503'],
  ['Tacoma', 'WA', '98402', '253'],
  ['Boise', 'ID', '83702', '208'],
  ['Eugene', 'OR', '97401', '541'],
  ['Spokane', 'WA', '99201', '509'],
] as const;
