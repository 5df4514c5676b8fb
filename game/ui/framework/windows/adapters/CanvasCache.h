#pragma once
#include "runtime/object/SceneObject.h"

class Canvas;

namespace UIWindowManager::Adapters {

// Holds the sorting of a canvas inside a window. A canvas that sorts for itself needs one to move with its window.
class CanvasCache : public Component {
  bool overrideSorting = false;
  int sortingOrder = 0;
  std::string sortingLayerName;
  FIELDS(CanvasCache, Component, overrideSorting, sortingOrder, sortingLayerName)

  std::string RuntimeSortingLayerName;  // wins over the template's

  bool OverrideSorting() const { return overrideSorting; }
  void SetOverrideSorting(bool overrides);
  int SortingOrder() const { return sortingOrder; }
  void SetSortingOrder(int order);
  void Initialize();

  void OnCreated() override { Initialize(); }
  void OnEnabled() override { Apply(); }

 private:
  void Apply();
  Ref<Canvas> canvas;
};

}  // namespace UIWindowManager::Adapters
