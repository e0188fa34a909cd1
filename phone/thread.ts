import vm from 'node:vm';

type Job = () => void;

interface Timer {
  job: Job;
  at: number;
  every?: number;
}

interface Planned {
  callback: (isLate: boolean) => unknown;
  priority: number;
  expires: number;
}

/** How long React lets its work of each priority wait, from "at once" to "whenever there is time". */
const PATIENCE = [0, -1, 250, 5000, 10_000, 1e12];

/**
 * The one thread on which a phone runs the app, and the app's own world of globals. Its clock leaps ahead whenever
 * a parent waits and there is nothing else to do; while a reply is on its way, time passes as it does for everybody.
 */
export class Thread {
  readonly globals: any = vm.createContext({});
  /** What somebody outside has been asked and hasn't answered yet. */
  readonly awaited = new Set<string>();
  private waiting = 0;
  private lastId = 0;
  private timers = new Map<number, Timer>();
  private events: Job[] = [];
  private planned: Planned[] = [];
  private own = vm.runInContext('({ Array, Object, Promise, Error, Uint8Array })', this.globals);
  private hasEnded = false;

  /** `ahead` is how far its clock, which skips what nobody waits for, has left the world's behind. */
  constructor(
    private failed: (error: unknown) => void,
    public ahead = 0,
  ) {
    const { globals } = this;
    // What the phones' engine lacks and Node's has.
    for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics']) delete globals[name];
    vm.runInContext(
      `now => {
        Date.now = now;
        Date = new Proxy(Date, { construct: (D, given, as) => Reflect.construct(D, given.length ? given : [now()], as) });
        Date.prototype.constructor = Date;
      }`,
      globals,
    )(() => Math.floor(performance.timeOrigin + this.now()));

    const timer =
      (repeats: boolean) =>
      (job: unknown, ms?: unknown, ...args: unknown[]) => {
        if (typeof job !== 'function') return 0;
        const wait = Math.max(0, Number(ms) || 0);
        return this.after(wait, () => job(...args), repeats ? Math.max(1, wait) : undefined);
      };
    Object.assign(globals, {
      setTimeout: timer(false),
      setInterval: timer(true),
      requestAnimationFrame: (job: (now: number) => void) => this.after(16, () => job(this.now())),
      nativePerformanceNow: this.now,
      nativeRuntimeScheduler: this.scheduler(),
    });
    for (const name of ['clearTimeout', 'clearInterval', 'cancelAnimationFrame']) globals[name] = this.cancel;
  }

  now = () => performance.now() + this.ahead;

  after(ms: number, job: Job, every?: number) {
    this.timers.set(++this.lastId, { job, at: this.now() + ms, every });
    return this.lastId;
  }

  cancel = (id: number) => void this.timers.delete(id);

  /** Something that the native side tells the app. */
  post = (job: Job) => void this.events.push(job);

  async wait(ms: number) {
    this.waiting++;
    await new Promise<void>(resolve => void this.after(ms, resolve));
    this.waiting--;
  }

  run(code: string, filename: string) {
    vm.runInContext(code, this.globals, { filename });
  }

  /** Native data as the app gets them: made anew, out of the app's own kinds of objects. */
  give = (value: any): any => {
    if (value instanceof Promise) {
      return new this.own.Promise((resolve: (v: unknown) => void, reject: (e: unknown) => void) =>
        value.then(
          result => this.post(() => resolve(this.give(result))),
          error => this.post(() => reject(this.error(error))),
        ),
      );
    }
    if (Array.isArray(value)) return this.own.Array.from(value, this.give);
    if (Buffer.isBuffer(value)) return this.own.Uint8Array.from(value);
    if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return Object.assign(
      new this.own.Object(),
      Object.fromEntries(Object.entries(value).map(([key, part]) => [key, this.give(part)])),
    );
  };

  error = ({ message, code }: { message: string; code?: string }) =>
    Object.assign(new this.own.Error(message), code && { code });

  async start() {
    while (!this.hasEnded) {
      const job = this.events.shift() ?? this.nextPlanned() ?? this.nextTimer();
      try {
        job?.();
      } catch (error) {
        this.failed(error);
      }
      await new Promise(resolve => (job ? setImmediate(resolve) : setTimeout(resolve, 1)));
    }
  }

  end() {
    this.hasEnded = true;
  }

  private nextTimer() {
    let next: [number, Timer] | undefined;
    for (const entry of this.timers) if (!next || entry[1].at < next[1].at) next = entry;
    if (!next) return undefined;
    const [id, timer] = next;
    const wait = timer.at - this.now();
    if (wait > 0 && (this.awaited.size || !this.waiting)) return undefined;
    if (wait > 0) this.ahead += wait;
    this.timers.delete(id);
    if (timer.every) this.timers.set(id, { ...timer, at: this.now() + timer.every });
    return timer.job;
  }

  private nextPlanned() {
    const task = this.planned.sort((a, b) => a.priority - b.priority).shift();
    return (
      task &&
      (() => {
        const rest = task.callback(task.expires <= this.now());
        if (typeof rest === 'function') this.planned.push({ ...task, callback: rest as Planned['callback'] });
      })
    );
  }

  /** React Native's own scheduler, by which React asks for its turns. */
  private scheduler = () => ({
    unstable_scheduleCallback: (priority: number, callback: Planned['callback']) => {
      const task = { callback, priority, expires: this.now() + PATIENCE[priority] };
      this.planned.push(task);
      return task;
    },
    unstable_cancelCallback: (task: Planned) => {
      this.planned = this.planned.filter(other => other !== task);
    },
    unstable_shouldYield: () => this.events.length > 0,
    unstable_requestPaint: () => {},
    unstable_now: this.now,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  });
}
