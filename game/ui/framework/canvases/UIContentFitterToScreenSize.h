#pragma once
#include "runtime/canvas/RectTransform.h"
#include "runtime/graphics/Camera.h"

// Shrinks what would not fit into the view. It never grows again.
class UIContentFitterToScreenSize : public Component {
 public:
  Ref<RectTransform> contentSize;  // is measured
  Ref<Transform> contentHolder;    // is scaled
  FIELDS(UIContentFitterToScreenSize, Component, contentSize, contentHolder)

  void OnCreated() override { camera = Camera::Main(); }

  void OnFrame() override {
    Vector2 view = camera->View().Size(), content = contentSize->Bounds().Size();
    float excess = std::max(content.x / view.x, content.y / view.y);
    if (excess > 1.001f) contentHolder->SetLocalScale(contentHolder->LocalScale() / excess);
  }

 private:
  Ref<Camera> camera;
};
