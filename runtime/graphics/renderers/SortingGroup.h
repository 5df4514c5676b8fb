#pragma once
#include "runtime/object/Component.h"

// The renderers at and below it are drawn as one, at its own place in the order; their layers and orders count only
// among themselves. Of groups within groups the outermost holds.
class SortingGroup : public Component {
 public:
  std::string sortingLayer = "Default";
  int order = 0;
  FIELDS(SortingGroup, Component, sortingLayer, order)

  static const SortingGroup* Around(const Transform& transform);

  void OnEnabled() override;
  void OnDisabled() override;
};
