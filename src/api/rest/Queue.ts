/** First in, first out. */
export class Queue<Element> {
  items: Element[] = [];

  constructor(...elements: Element[]) {
    this.enqueue(...elements);
  }

  unshift(element: Element) {
    this.items.unshift(element);
    return this.items;
  }

  push(element: Element) {
    this.items.push(element);
    return this.items;
  }

  enqueue(...elements: Element[]) {
    this.items.push(...elements);
    return this.items;
  }

  /** Removes the first elements and gives them as a list. */
  dequeue(count = 1) {
    return this.items.splice(0, count);
  }

  peek(): Element | undefined {
    return this.items[0];
  }

  size() {
    return this.items.length;
  }

  toString() {
    return this.items as unknown as string;
  }

  clear() {
    this.items = [];
    return this.items;
  }

  isEmpty() {
    return this.items.length === 0;
  }
}
