#pragma once
#include "game/combat/contacts/IExplosive.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/GameSide.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/Component.h"

class CircleCollider;
class ExplosiveContactsDetector;
class PointEffector;
class SpriteRenderer;
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Additional {

// A charge that a unit carries. Its unit sets it off, or a shot of the player does.
class Explosive : public Component, public IExplosive {
 public:
  SoundName explosionSound{"BigBomb_Explosion"};
  EffectManager::EffectsType explodeEffect = EffectManager::EffectsType::Explosion;
  Ref<WeaponPart> protectionPart;  // while it stands, no shot sets the charge off
  float effectorDuration = 0.1f;
  std::vector<Ref<SpriteRenderer>> subRenderers;
  float maxDamageMultiplier = 1;  // when a shot sets it off
  FIELDS(Explosive, Component, explosionSound, explodeEffect, protectionPart, effectorDuration, subRenderers,
         maxDamageMultiplier)

  void InitExplosive(Ref<Weapon::WeaponGeneric> weapon, GameSide side);
  void ResetExplosion();
  // Away from the tower it does a third of the damage. A negative factor leaves the radius as it is.
  void Explode(bool isTowerTouched, float damageMultiplier, float maxDamageRadius);
  void SetMaxDamageMultiplier(float factor);
  void SetMaxDamageRadiusMultiplier(float factor);
  void Freeze(float time);
  void UnFreeze();
  void ChangeLaunchedSide(GameSide side) { gameSide = side; }

  bool IsFrozen() const { return isFrozen; }
  bool IsExploded() const { return isExploded; }
  GameSide ExplosiveSide() const override { return gameSide; }
  Ref<Weapon::WeaponGeneric> ParentWeapon() const { return parentWeapon; }

  void OnContactEnter(const Contact& contact) override;

 private:
  void SetBlasting(bool isBlasting);
  Routine Detonate();
  Routine ThawAfter(float time);

  Ref<Transform> initialExplosiveParent;
  Vector2 initialExplosivePosition;
  Ref<PointEffector> effector;
  Ref<CircleCollider> trigger;
  std::vector<Ref<SpriteRenderer>> allDynamiteSprites;
  Ref<ExplosiveContactsDetector> contactsDetector;
  Ref<Weapon::WeaponGeneric> parentWeapon;
  GameSide gameSide = GameSide::None;
  bool isExploded = false, isFrozen = false;
};

}  // namespace Logic::Additional
