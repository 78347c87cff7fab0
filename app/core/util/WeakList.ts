/**
 * A collection that doesn't keep its items from being garbage-collected. Items that nothing else uses, such as the
 * lists of closed screens, disappear from it.
 */
export class WeakList<Thing extends object> {
  private references = new Set<WeakRef<Thing>>()

  add(thing: Thing) {
    this.references.add(new WeakRef(thing))
  }

  *[Symbol.iterator]() {
    for (const reference of this.references) {
      const thing = reference.deref()
      if (thing) yield thing
      else this.references.delete(reference)
    }
  }
}
