#pragma once
#include "game/core/pools/ObjectPools.h"
#include "runtime/canvas/graphics/Text.h"

namespace UI {

// A few words that rise and fade, and then go back to their pool.
class UIPopupText : public Component {
 public:
  Ref<Text> txt;
  Ref<SceneObject> popupTextPrefab;
  FIELDS(UIPopupText, Component, txt, popupTextPrefab)

  void Show(const std::string& text) { txt->text = text; }
  void OnHided() { ObjectPools::Return(Ref<SceneObject>(object)); }
  OPERATIONS(Component, OnHided)
};

}  // namespace UI
