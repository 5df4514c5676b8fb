#pragma once
#include "game/combat/contacts/ContactTargets.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "runtime/object/SceneObject.h"

enum class GameSide : int;
class CircleCollider;
class MaskController;
class PointEffector;

namespace Logic::Projectile::Effects {

// At the detonation it freezes and hurts all that is near, the nearer the more.
class FrozenEffect : public Component, public IProjectileDetonationEffect {
 public:
  float damageMultiplier = 16;
  // Seconds of frost; the usual ones unless they are above 0.
  float overrideFrozenCatapultTime = -1, overrideFrozenTowerTime = -1, overrideFrozenCharacterTime = -1;
  bool isPenetratingFrozen = false;
  Ref<CircleCollider> zoneTrigger;  // its radius is the reach
  Ref<PointEffector> pointEffector;
  FIELDS(FrozenEffect, Component, damageMultiplier, overrideFrozenCatapultTime, overrideFrozenTowerTime,
         overrideFrozenCharacterTime, isPenetratingFrozen, zoneTrigger, pointEffector)

  void Initialize(BaseProjectile& projectile) override;
  void Detonate() override;
  void ResetEffect() override;

 protected:
  // The hit distance is how far inside the reach the thing lies.
  virtual void HitInCatapultPart(Ref<WeaponPart> part, float hitDistance, Ref<SceneObject> effect);
  virtual void HitInCharacterPart(Ref<Character::CharacterPart> part, float hitDistance, Ref<SceneObject> effect);
  virtual void HitInTowerPart(Ref<Towers::TowerPart> part, float hitDistance, Ref<SceneObject> effect);
  virtual void HitInProjectile(Ref<BaseProjectile> projectile, bool isReactionWithProjectile);

  GameSide Side() const;

  Ref<BaseProjectile> parentProjectile;

 private:
  Routine Spread();
  void Reach(SceneObject& thing, float hitDistance, Ref<SceneObject> effect);
  void HitInGroundDefence(Part::GroundDefencePart& part, float hitDistance, Ref<SceneObject> effect);
  void FreezePart(WeaponPart& part, float damage);
  Ref<MaskController> TakeMask(Ref<SceneObject> effect);  // once a detonation
  float MaskSize() const;

  bool isMaskAttached = false;
  std::vector<int> frozenCharacters;
};

}  // namespace Logic::Projectile::Effects
