#pragma once
#include "runtime/canvas/Canvas.h"

// Pins its object's canvas to a place among all that is drawn.
class CanvasSortingLayer : public Component {
 public:
  std::string sortingLayerName = "Default";
  int sortingOrder = 0;  // when set by itself, it counts from the next SetSortingLayer on
  FIELDS(CanvasSortingLayer, Component, sortingLayerName, sortingOrder)

  void SetSortingLayer(const std::string& name, int order) {
    sortingLayerName = name;
    sortingOrder = order;
    if (!canvas) return;
    canvas->overridesSorting = true;
    canvas->sortingLayer = sortingLayerName;
    canvas->order = sortingOrder;
  }

  void OnCreated() override {
    canvas = Get<Canvas>();
    SetSortingLayer(sortingLayerName, sortingOrder);
  }

 private:
  Ref<Canvas> canvas;
};
