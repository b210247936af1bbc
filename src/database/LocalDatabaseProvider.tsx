import { DatabaseProvider } from '@nozbe/watermelondb/react';
import type { ReactNode } from 'react';
import localDatabase from './localDatabase';

/** Gives the screens' record mappers their database. */
export const LocalDatabaseProvider = ({ children }: { children: ReactNode }) => (
  <DatabaseProvider database={localDatabase}>{children}</DatabaseProvider>
);
