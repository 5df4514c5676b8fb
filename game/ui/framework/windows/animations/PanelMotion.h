#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace UIWindowManager::Adapters::Animations {

// What all animations of windows move: the scale of the first child, and the alpha of the image beside them.
struct PanelMotion {
  Vector3 scale;
  Ease scaleEase;
  float alpha;
  Ease fadeEase;

  // Both together, in real time. It ends with the animation.
  Tween Play(Component& animation, float seconds) const;
  // Shrinks the panel to nothing, and says what scale it had.
  static Vector3 HidePanel(Component& animation);
};

}  // namespace UIWindowManager::Adapters::Animations
