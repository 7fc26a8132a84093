import { defer, finalize, type Observable } from 'rxjs';

/**
 * For a list of what the reader has saved: `ask` fetches it, and finds in `changed` the ids of what the reader has
 * changed since it was asked for. Those entries count as they are saved here, whatever the list says.
 */
export const withChangesSince = <Value>(
  changes: Observable<string>,
  ask: (changed: ReadonlySet<string>) => Observable<Value>,
) =>
  defer(() => {
    const changed = new Set<string>();
    const watch = changes.subscribe((id) => changed.add(id));
    return ask(changed).pipe(finalize(() => watch.unsubscribe()));
  });
