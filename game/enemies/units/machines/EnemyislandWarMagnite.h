/*
 * Declares the wiring and settings of a magnet weapon: the field that holds its catch, the lamps
 * and effects that show its state, and the parts whose frost matters. Events come in through the
 * public overrides, and the private methods turn them into light, alarm and release.
 */
#pragma once
#include "game/combat/effects/EffectManager.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/math/Color.h"

class MagniteField;
class SpriteRenderer;

namespace Logic::Weapon {

// A magnet that collects the player's shots. Nearly full, its gun shoots through shields; overfed, it bursts.
class EnemyislandWarMagnite : public SimpleWeaponGeneric {
 public:
  EffectManager::EffectsType effectShootType = EffectManager::EffectsType::ElectromagneticShoot;
  // The flash of a shot is attached here, so it moves along with the gun.
  Ref<Transform> projectilePosition;
  Ref<MagniteField> magniteField;
  // Each needs a SpriteRenderer, as colour and visibility are set on it directly.
  std::vector<Ref<SceneObject>> lights;  // they come on in turn while the gun charges
  Ref<SpriteRenderer> gunLightSprite;
  Ref<SceneObject> alarmLighting;
  // The first, when frozen, keeps the alarm lighting from coming on; the second is handed to the
  // field when the projectiles are released.
  Ref<WeaponPart> alarmPart, containerPart;
  // All of them have to thaw before the field comes back.
  std::vector<Ref<WeaponPart>> magniteParts;  // frost on one puts the field out
  Ref<SceneObject> energyFieldParticle, genertorLightingParticle;
  // For the field's particles and the trail of the shots; the lamps and the flash use fixed
  // colours of their own.
  Color energyFieldNormalColor{0, 1, 1, 1}, energyFieldAlarmColor{1, 0, 0, 1};
  // For the whole row of lights, which share it equally.
  float chargeDuration = 1;
  float additionalDamageMultiplayer = 2;  // while it is full
  FIELDS(EnemyislandWarMagnite, SimpleWeaponGeneric, effectShootType, projectilePosition, magniteField, lights,
         gunLightSprite, alarmLighting, alarmPart, containerPart, magniteParts, energyFieldParticle,
         genertorLightingParticle, energyFieldNormalColor, energyFieldAlarmColor, chargeDuration,
         additionalDamageMultiplayer)

  void SpawnWeapon() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnWeaponRechargeStarted(UniversalWeaponBase&, float, bool) override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType) override;
  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override;

  void OnFrame() override;
  void OnDisabled() override;

 private:
  void ShowAlarm();
  bool MustReactToAlarm() const;
  void DestroyContainerPart();
  void ReleaseProjectiles();
  Routine Charge();
  void StateAllLights(bool state);
  void SetLightState(bool state);
  void SetLightColor(Color color);
  bool IsMagnitesPartFrozen() const;
};

}  // namespace Logic::Weapon
