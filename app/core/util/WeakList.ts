/** Holds things as long as somebody else does: what belongs to closed screens goes by itself. */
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
