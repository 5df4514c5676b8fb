/*
 * Declares the mine and its model. Touches and the mine's own splash both arrive through
 * OnDetectWeaponPart and are told apart by their source: a touch may set the mine off, a splash
 * deals detonateDamage with the mine as the damage source. isDetonated keeps it to one blast.
 */
#pragma once
#include "game/combat/damage/CustomTag.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"

class Effector;
class PolygonCollider;

class TankModeMineTrapModel : public TankModeTrapModel {
 public:
  float detonateDamage = 0;
  float damageSectorRadius = 4;
  // In degrees, for the whole sector: 45 spreads 22.5 to each side of the centre.
  float damageSectorAngle = 45;
  FIELDS(TankModeMineTrapModel, TankModeTrapModel, detonateDamage, damageSectorRadius, damageSectorAngle)
};

// Goes off at a touch, and hurts every part in a sector above it.
class TankModeMineTrap : public TankModeGroundTrap, public IDamageSource, public IDamageSourceTag {
 public:
  Ref<PolygonCollider> damageZoneCollider;  // beside a BuildArcCollider
  PlaySoundSettings detonateSfx;
  Ref<EffectData> explosionFx;
  FIELDS(TankModeMineTrap, TankModeGroundTrap, damageZoneCollider, detonateSfx, explosionFx)

  void BuildDamageSector();
  void Detonate();
  void OnTrapDestroyed() override;

  Ref<TankModeMineTrapModel> CurrentModel() const { return dynamic_cast<TankModeMineTrapModel*>(BasicModel().Get()); }
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }

  // Builds the damage sector, so the model and damageZoneCollider must be set by then.
  void OnCreated() override;

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& projectile, float distance) override;

 private:
  static constexpr int c_DamageArcSegments = 10;

  bool isDetonated = false;
  Ref<Effector> effector;
  // Not cleared, since the mine goes off only once.
  std::vector<Ref<WeaponPart>> hurtParts;  // one with two colliders is found twice
  Logic::Additional::CustomTagging::CustomTag tags{{"GroundTrap", "Explosive"}};
};
