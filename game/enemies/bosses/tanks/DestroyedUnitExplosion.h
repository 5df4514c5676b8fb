#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/Component.h"

class EffectData;
class Renderer;
class WeaponPart;

namespace Logic::Weapon {

// The end of a boss on the tank's road: half of its parts burst, and a blast throws the pieces about.
class DestroyedUnitExplosion {
 public:
  Ref<SceneObject> effector;  // shown only during the blast
  float effectorDuration = 0.5f;
  Ref<EffectData> explosionFx;
  PlaySoundSettings explosionSfx{"BigBomb_Explosion"};
  RECORD(effector, effectorDuration, explosionFx, explosionSfx)

  void Initialize(Ref<Component> owner, const std::vector<Ref<WeaponPart>>& parts);
  void Restore();
  void DoEffect();

 private:
  void BurstHalfOfTheParts();
  std::vector<Ref<SceneObject>> SolidShapes() const;  // those of its parts, with the bumpers that they carry
  std::vector<Ref<Renderer>> Pictures() const;

  std::vector<Ref<WeaponPart>> weaponParts;
  Ref<Component> holder;
  std::optional<CachedValues> cache;
};

}  // namespace Logic::Weapon
