export type SampleUser = {
  /** Only users who signed up have it; see `userIdOf`. */
  id?: number;
  /** The name that the sign-in page takes. */
  email: string;
  password: string;
  givenName: string;
  familyName: string;
  title: string;
  role: 'ADMIN' | 'USER';
  /** App ids of the accounts that the user belongs to. */
  accounts: string[];
  state?: 'locked' | 'passwordExpired';
};

/** Who can sign in to the local service. The README names them. */
// prettier-ignore
export const sampleUsers: SampleUser[] = [
  { email: 'maya@harborbakery.example', password: 'Fresh-bread-1', givenName: 'Maya', familyName: 'Lindqvist', title: 'Owner', role: 'ADMIN', accounts: ['harborbakery', 'harborcatering'] },
  { email: 'tom@harborbakery.example', password: 'Fresh-bread-2', givenName: 'Tom', familyName: 'Okonkwo', title: 'Shop manager', role: 'USER', accounts: ['harborbakery'] },
  { email: 'lena@harborbakery.example', password: 'Fresh-bread-3', givenName: 'Lena', familyName: 'Duarte', title: 'Baker', role: 'USER', accounts: ['harborbakery'], state: 'locked' },
  { email: 'raj@harborbakery.example', password: 'Fresh-bread-4', givenName: 'Raj', familyName: 'Menon', title: 'Driver', role: 'USER', accounts: ['harborbakery'], state: 'passwordExpired' },
  { email: 'iris@oldmill.example', password: 'Fresh-bread-5', givenName: 'Iris', familyName: 'Vance', title: 'Owner', role: 'ADMIN', accounts: ['oldmill'] },
];
