#pragma once
#include "game/core/alignment/ITagIk.h"
#include "runtime/object/SceneObject.h"

class SpriteRenderer;

namespace Utils::Ik {

// Stretches its object's sprite until it reaches a target: by the object's scale, or by the size that is drawn.
class ScaleToTarget : public Component, public ITagIk {
 public:
  INNER_ENUM(Stretch, x, y, widht, heigth)

  Ref<Transform> staleTarget;
  float influence = 1;  // divides a scale, multiplies a size
  Stretch type = Stretch::x;
  FIELDS(ScaleToTarget, Component, staleTarget, influence, type)

  void OnCreated() override;
  void OnFrame() override;

 private:
  Ref<SpriteRenderer> renderer;
};

}  // namespace Utils::Ik
