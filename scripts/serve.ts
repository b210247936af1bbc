import { startService, type Service, type ServiceOptions } from '../service/index.ts';

/** Starts the service at the port that `PORT` names, and says what to do when that one is taken. */
export async function serve(defaultPort: number, options: Omit<ServiceOptions, 'port'>): Promise<Service> {
  const port = Number(process.env.PORT ?? defaultPort);
  try {
    return await startService({ ...options, port });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    const command = process.env.npm_lifecycle_event ?? 'start';
    console.error(`Port ${port} is taken. Name another one: PORT=${port + 10} npm run ${command}`);
    process.exit(1);
  }
}
