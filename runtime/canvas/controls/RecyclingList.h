#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// A cell of a RecyclingList. It shows one item after another, and places itself.
template <class Item, class Context>
class RecycledCell : public Component {
 public:
  int index = -1;                    // of its item in the list
  std::shared_ptr<Context> context;  // the same for all cells

  virtual void UpdateContent(std::shared_ptr<Item> item) = 0;
  virtual void UpdatePosition(float position) = 0;  // 0 and 1 are the edges of the view
};

// Shows any number of items with only as many cells as fit into the view. The item at its position stands in the
// middle.
template <class Item, class Context, class Cell>
class RecyclingList : public Component {
 public:
  using Items = std::vector<std::shared_ptr<Item>>;

  int cellsInView = 8;
  Ref<Cell> cellTemplate;  // a RecycledCell

 protected:
  int ItemCount() const { return static_cast<int>(items.size()); }

  void UpdateContents(Items newItems) {
    items = std::move(newItems);
    Refresh();
  }
  void UpdatePosition(float newPosition) {
    position = newPosition;
    LayOut(false);
  }
  void Refresh() { LayOut(true); }
  void RefreshCell(int index) {
    for (Ref<Cell> cell : cells)
      if (cell->index == index) cell->UpdateContent(items.at(index));
  }

  std::shared_ptr<Context> context = std::make_shared<Context>();

 private:
  // An item keeps its cell for as long as it is in view.
  void LayOut(bool redraw) {
    while (std::ssize(cells) < cellsInView) AddCell();
    int first = static_cast<int>(std::ceil(position - cellsInView / 2.0f));
    for (int index = first; index < first + cellsInView; index++)
      Show(*cells[(index % cellsInView + cellsInView) % cellsInView], index, redraw);
  }

  void Show(Cell& cell, int index, bool redraw) {
    bool exists = index >= 0 && index < ItemCount();
    bool isNew = std::exchange(cell.index, exists ? index : -1) != index;
    cell.object.SetActive(exists);
    if (!exists) return;
    if (isNew || redraw) cell.UpdateContent(items[index]);
    cell.UpdatePosition(0.5f + (index - position) / cellsInView);
  }

  void AddCell() {
    Ref<Cell> cell = Copy(cellTemplate, transform);
    cell->context = context;
    cells.push_back(cell);
  }

  Items items;
  std::vector<Ref<Cell>> cells;
  float position = 0;
};
