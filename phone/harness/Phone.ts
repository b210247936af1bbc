import type { Model } from '@nozbe/watermelondb';
import type { ComponentType } from 'react';
import type { Service } from '../../service/index.ts';
import type * as Database from '../../src/database/localDatabase.ts';
import type { TableName } from '../../src/database/recordTypes.ts';
import type * as Locate from '../../src/navigation/locateRoute.ts';
import type * as Navigation from '../../src/navigation/NavigationService.ts';
import type { ParamsOf } from '../../src/navigation/routeParams.ts';
import type { RouteName } from '../../src/navigation/routes.ts';
import type * as Access from '../../src/state/access.ts';
import type * as Root from '../probes/root.probe.tsx';
import { Disk } from '../runtime/Disk.ts';
import type { Method } from '../runtime/NativeModules.ts';
import type { Device } from '../standIns/index.ts';
import { AppProcess, bundle } from './AppProcess.ts';
import { Problems } from './Problems.ts';
import type { RowOf, RunningApp } from './routeWalk.ts';
import { Screen } from './Screen.ts';

/** A phone with the app installed, and the service that it talks to. */
export class Phone extends Screen implements RunningApp {
  readonly service: Service;
  readonly disk = new Disk();
  protected readonly problems = new Problems(bundle.symbolicate);
  protected process: AppProcess;

  constructor(service: Service) {
    super();
    this.service = service;
    this.process = this.#createProcess();
  }

  /** The controls of the stand-ins. They are recreated at each start; only `disk` persists. */
  get device(): Device {
    return this.process.device;
  }

  /** Kills the app if it runs, and starts it. `prepare` sets the device up first, for a launch by a link, say. */
  start(prepare?: (device: Device) => void): void {
    this.process.android.runtime.stop();
    this.process = this.#createProcess();
    prepare?.(this.device);
    this.process.start();
  }

  /** The exports of a module in the running app, by its path from the project's root. */
  load<Exports>(path: string): Exports {
    return this.process.load<Exports>(path);
  }

  /** Renders a component from `load` over the app, for one that no screen shows. */
  async render<Props extends object>(Component: ComponentType<Props>, props: Props): Promise<void> {
    const { registerRoot } = this.load<typeof Root>('phone/probes/root.probe.tsx');
    this.process.render(registerRoot(Component, this.process.android.runtime.copy(props)));
    await this.idle();
  }

  /** The app's global object. */
  get globals(): typeof globalThis {
    return this.process.android.runtime.realm;
  }

  get store(): Pick<typeof Access, 'dispatch' | 'getState'> {
    return this.load<typeof Access>('src/state/access.ts');
  }

  get navigation(): typeof Navigation.NavigationService {
    return this.load<typeof Navigation>('src/navigation/NavigationService.ts').NavigationService;
  }

  get route(): string | undefined {
    return this.navigation.getTopLevelNavigator()?.getCurrentRoute()?.name;
  }

  /** Waits until the route is the one on top, or holds it, and has loaded what it asks for at once. */
  async reach(name: string): Promise<void> {
    const { isFocused } = this.load<typeof Locate>('src/navigation/locateRoute.ts');
    await this.until(`the route ${name}`, () => {
      const root = this.navigation.getTopLevelNavigator()?.getRootState();
      return root && isFocused(root, name);
    });
    await this.idle();
  }

  async open<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): Promise<void> {
    this.navigation.navigate(name, this.process.android.runtime.copy(params));
    await this.reach(name);
  }

  /** Waits until the app's database holds such a record. */
  record<Row extends Model>(table: string, isWanted: (row: Row) => unknown = () => true): Promise<Row> {
    const database = this.load<typeof Database>('src/database/localDatabase.ts').default;
    return this.until(`a record in ${table}`, async () =>
      (await database.get<Row>(table).query().fetch()).find(isWanted),
    );
  }

  async row<Table extends TableName>(
    table: Table,
    isWanted: (row: RowOf<Table>) => unknown = () => true,
  ): Promise<RowOf<Table>> {
    const { _raw } = await this.record(table, (record) => isWanted(record._raw as RowOf<Table>));
    return { ..._raw } as RowOf<Table>;
  }

  async dispatch(action: { type: string }): Promise<void> {
    this.store.dispatch(action);
  }

  addPhoto(): string {
    return this.disk.addFile('jpg');
  }

  /** The arguments of each call to a native function, such as "ExpoIntentLauncher.startActivity". */
  calls(name: string): unknown[][] {
    const calls = this.#modulesWith(name).calls.get(name) ?? [];
    // Copied out of the app's context, or `deepEqual` would find their prototypes different.
    return JSON.parse(JSON.stringify(calls)) as unknown[][];
  }

  /** Replaces a native function until the next start. */
  override(name: string, standIn: Method): void {
    this.#modulesWith(name).overrides.set(name, standIn);
  }

  /** Announces an error or warning that the next steps cause. The test then fails if it never occurs. */
  expectProblem(pattern: RegExp): void {
    this.problems.expect(pattern);
  }

  /** Lets the app finish what it is doing, and throws if something went wrong. */
  async verify(): Promise<void> {
    const { problems } = this;
    await this.until(`the problems ${problems.missing.join(', ')}`, () => problems.missing.length === 0);
    await this.idle();
  }

  close(): void {
    this.process.android.runtime.stop();
    this.disk.erase();
  }

  #modulesWith(name: string) {
    const { modules } = this.process.android;
    if (!modules.hasFunction(name)) throw new Error(`No native code declares ${name}`);
    return modules;
  }

  #createProcess(): AppProcess {
    const report = (kind: string, cause: unknown) => this.problems.report(kind, cause);
    return new AppProcess({ disk: this.disk, serviceUrl: this.service.url, report });
  }
}
