#pragma once
#include "runtime/graphics/renderers/MeshRenderer.h"

// Where its object's mesh is drawn. A tutorial lifts the mesh for a while, and finds the way back in the fields.
class SetSortingLayerInMeshRenderer : public Component {
 public:
  std::string sortingName = "Effects";
  int sortingOrder = 0;
  FIELDS(SetSortingLayerInMeshRenderer, Component, sortingName, sortingOrder)

  void SetSortingLayer(const std::string& sortingLayerName, int sortingLayerOrder) {
    meshRenderer->sortingLayer = sortingLayerName;
    meshRenderer->order = sortingLayerOrder;
  }

  void OnCreated() override {
    meshRenderer = Get<MeshRenderer>();
    SetSortingLayer(sortingName, sortingOrder);
  }

 private:
  Ref<MeshRenderer> meshRenderer;
};
