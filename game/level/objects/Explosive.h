#pragma once
#include "game/combat/contacts/IExplosive.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/SoundName.h"

class CircleCollider;
class ExplosiveContactsDetector;
class PointEffector;
class SpriteRenderer;
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Additional {

// A charge that a unit carries. Its owner sets it off, or a shot of the player's does.
class Explosive : public Component, public IExplosive {
 public:
  SoundName explosionSound = "BigBomb_Explosion";
  EffectManager::EffectsType explodeEffect = EffectManager::EffectsType::Explosion;
  Ref<WeaponPart> protectionPart;  // while it is whole, no shot sets the charge off
  float effectorDuration = 0.1f;
  std::vector<Ref<SpriteRenderer>> subRenderers;
  float maxDamageMultiplier = 1;  // when a shot sets it off
  FIELDS(Explosive, Component, explosionSound, explodeEffect, protectionPart, effectorDuration, subRenderers,
         maxDamageMultiplier)

  void InitExplosive(Ref<Weapon::WeaponGeneric> weapon, GameSide side);
  void ResetExplosion();
  // Away from the tower it does a third of the damage. A radius factor below 0 is none.
  void Explode(bool isTowerTouched, float maxDamageMultiplier, float maxDamageRadius);
  void SetMaxDamageMultiplier(float multiplier);
  void SetMaxDamageRadiusMultiplier(float multiplier);
  void Freeze(float time);
  void UnFreeze();
  void ChangeLaunchedSide(GameSide side) { gameSide = side; }

  bool IsFrozen() const { return isFrozen; }
  bool IsExploded() const { return isExploded; }
  GameSide ExplosiveSide() const override { return gameSide; }
  Ref<Weapon::WeaponGeneric> ParentWeapon() const { return parentWeapon; }

  void OnContactEnter(const Contact& contact) override;

 private:
  Routine Detonate();
  void SetPushing(bool pushing);  // it is unseen meanwhile

  Ref<Transform> initialExplosiveParent;
  Vector2 initialExplosivePosition;
  Ref<PointEffector> effector;
  Ref<CircleCollider> trigger;
  std::vector<Ref<SpriteRenderer>> allDynamiteSprites;
  Ref<ExplosiveContactsDetector> contactsDetector;
  Ref<Weapon::WeaponGeneric> parentWeapon;
  GameSide gameSide = GameSide::None;
  RoutineHandle thawing;
  bool isExploded = false;
  bool isFrozen = false;
};

}  // namespace Logic::Additional
