const measure = require('@shopify/flash-list/dist/recyclerview/utils/measureLayout');

const isDrawn = (view) => view.getClientRects().length > 0;

/** Reads a view's size while it is drawn, and keeps it for the time after. */
function lasting(read) {
  const last = new WeakMap();
  return (view, parent) => {
    if (isDrawn(view) || !last.has(view)) last.set(view, read(view, parent));
    return last.get(view);
  };
}

/** Where a list begins within its frame. Its box on the page would be as large as the app is drawn, these are not. */
function measureFirstChildLayout(view, frame) {
  const layout = { x: 0, y: 0, width: view.offsetWidth, height: view.offsetHeight };
  for (let outer = view; outer && outer !== frame; outer = outer.offsetParent) {
    layout.x += outer.offsetLeft;
    layout.y += outer.offsetTop;
  }
  return layout;
}

/** A browser gives a covered screen no size. A list that took it for its own would empty, and forget its place. */
module.exports = {
  ...measure,
  measureParentSize: lasting(measure.measureParentSize),
  measureFirstChildLayout: lasting(measureFirstChildLayout),
  measureItemLayout: (item, known) =>
    known && !isDrawn(item)
      ? { x: 0, y: 0, width: known.width, height: known.height }
      : measure.measureItemLayout(item, known),
};
