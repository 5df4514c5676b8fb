#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

namespace Logic::UI {

struct TutorialFingerControlItem {
  Ref<SpriteRenderer> renderer;
  int targetOrder = 0;  // among the finger's own sprites
  RECORD(renderer, targetOrder)
};

// Lets a screen raise the sprites of a pointing finger above itself, or hide them.
class TutorialFingerControl : public Component {
 public:
  std::vector<TutorialFingerControlItem> renderers;
  FIELDS(TutorialFingerControl, Component, renderers)

  void FillItems() {
    renderers.clear();
    for (Ref<SpriteRenderer> each : GetAllBelow<SpriteRenderer>(Inactive::Include))
      renderers.push_back({each, each->order});
  }
  void SetStartOrder(int order) {
    for (const TutorialFingerControlItem& item : renderers) item.renderer->order = order + item.targetOrder;
  }
  void DisableRenderers() {
    for (const TutorialFingerControlItem& item : renderers) item.renderer->SetEnabled(false);
  }
};

}  // namespace Logic::UI
