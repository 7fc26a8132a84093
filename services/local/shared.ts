import type { SceneName } from './scenes';
import type { World } from './twin';

/** Data that several twins work on: `const readersOf = shared(seedReaders)`, then `readersOf(world)()`. */
export function shared<Data>(make: (scene: SceneName) => Data) {
  const known = new WeakMap<World, () => Data>();
  return (world: World) => {
    const data = known.get(world) ?? world.seeded(make);
    known.set(world, data);
    return data;
  };
}
