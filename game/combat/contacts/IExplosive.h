#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "runtime/object/SceneObject.h"

enum class GameSide : int;

// The owner of an explosion that is no projectile: a charge, a barrel, a mine.
class IExplosive : public IDamageSource {
 public:
  virtual GameSide ExplosiveSide() const = 0;
  virtual Ref<SceneObject> SourceObject() const { return dynamic_cast<const Component&>(*this).object; }
};
INTERFACE(IExplosive)
