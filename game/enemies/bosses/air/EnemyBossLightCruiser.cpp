/*
 * Handles the defences, collisions and end of a flying warship. Shield hits arrive in
 * ShieldDefenceHitted and armour hits in OnPartHit; each acts on its own stage, and the one that
 * exhausts its defence moves the ship to the next. SpawnWeapon puts back all that a former life
 * used up: stage, flags, armour, shield and lamps. Death and switching off both go through
 * EndManoeuvres, so that no tween, charge or engine loop outlives the ship.
 */
#include "game/enemies/bosses/air/EnemyBossLightCruiser.h"

#include "game/abilities/shields/EnemyProtectingShield.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/level/objects/Explosive.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/meta/progression/AchievementType.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void EnemyBossLightCruiser::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                             ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  weaponShield->InitShield(controller);
  // Removing first leaves a single subscription when the weapon is initialised again.
  weaponShield->Deactivating.Remove(this, &Self::ShieldDeactivationgHandler);
  weaponShield->Deactivating.Add(this, &Self::ShieldDeactivationgHandler);
  for (const auto& relay : childToParentCollision) relay->AddBaseController(this);
  // Contacts of the first crew member are relayed as well.
  if (!weaponCharacters.empty())
    for (const auto& relay : weaponCharacters.front()->GetAllBelow<ChildToParentCollision>(Inactive::Include))
      relay->AddBaseController(this);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void EnemyBossLightCruiser::SpawnWeapon() {
  transform.SetLocalRotation({});
  FlyWeaponGeneric::SpawnWeapon();
  stage = Stages::Stage1;
  isFirstShoot = isFirstForceShoot = flyIntoSpace = isSpawnUnit = isCanShootFireball = false;
  SetArmour();
  for (const Ref<WeaponPart>& part : dynamicRigidbodyPart) part->GetRigidbody()->SetKind(BodyKind::Dynamic);
  IsInvulnerability = true;
  // Refilled here to match the full lamps set below.
  weaponShield->currentHP = weaponShield->maxHP;
  for (const Ref<SceneObject>& light : lightsShields) light->Get<SpriteRenderer>()->material = lightShieldMaterial;
  SetArmourLightState(1);
  SoundsManager::PlayLoop(SOUND_NAME_MOVING, object.Id());
  explosive->ResetExplosion();
}

void EnemyBossLightCruiser::SetArmour() {
  armourHealth = maxArmourHealth;
  plates.Restore();
  SetInvulnerabilityToParts(true, {Ref<SceneObject>(armourDetectingPart->object)});
  // Switched off when the armour fell in an earlier life.
  armourDetectingPart->Get<Collider>()->SetEnabled(true);
}

void EnemyBossLightCruiser::ShieldDefenceHitted(bool) {
  // The stage test makes the shield fall once a life, as the block ends by leaving Stage1.
  if (stage == Stages::Stage1 && weaponShield->currentHP <= 0 && !isDestroyed) {
    IsInvulnerability = false;
    weaponShield->Deactivate();
    shieldGeneratorPart->PartDestroyed(false);
    StopShooting();
    // Called while stage is still Stage1; moving the assignment above it would change what the
    // flight code sees.
    FlyIntoSpace();
    stage = Stages::Stage2;
  }
  SetArmourLightState(weaponShield->currentHP / weaponShield->maxHP);
}

void EnemyBossLightCruiser::ShieldDeactivationgHandler(Ref<Shield::CircleShield>) {
  SoundsManager::PlaySound(SOUND_NAME_SHIELD_DEACTIVATING);
}

void EnemyBossLightCruiser::SetArmourLightState(float percentage) {
  // A full shield gives the three shades -2, -1 and 0, an empty one 1, 2 and 3. Each third of the
  // shield lost raises every value by 1.
  for (size_t i = 0; i < lightsShields.size(); i++)
    lightsShields[i]->Get<SpriteRenderer>()->OwnMaterial().SetNumber("_ClipDown", i - 3 * percentage + 1);
}

void EnemyBossLightCruiser::OnPartHit(WeaponPart&, float hitForce) {
  // The armour cannot be worn before the shield has fallen, nor broken twice.
  if (stage != Stages::Stage2 || isDestroyed) return;
  armourHealth -= hitForce;
  plates.WearTo(armourParts, armourHealth, maxArmourHealth);
  if (armourHealth > 0) return;
  stage = Stages::Stage3;
  SetInvulnerabilityToParts(false);
  armourGeneratorPart->PartDestroyed(false);
  armourDetectingPart->Get<Collider>()->SetEnabled(false);
  StartModules("HideCannon");
  isFirstShoot = true;
  // While the ship is away in space, no charge is started from here.
  if (!flyIntoSpace) StartChargeMainGun();
}

void EnemyBossLightCruiser::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  if (!contact.object) return;
  const SceneObject& other = *contact.object;
  // Any relayed child breaks an obstacle, and the contact ends there.
  if (auto obstacle = other.Get<Additional::Obstacle::ObstaclePart>(); obstacle && other.HasTag(Tags::ObstaclePart))
    return obstacle->PartHit(99999);
  // Only the ship's own weapon parts hurt the tower; other relayed children, such as crew without
  // one, do not.
  if (!child.Get<WeaponPart>()) return;
  Ref<InitController> game = InitController::instance;
  // The multiplier applies only in a simplified level: a damage of 5 at 0.5 would give 2.5.
  float damage = towerDamage * (game && game->IsLevelSimplified() ? game->SimplifiedDamageMultiplier() : 1);
  if (auto block = other.Get<Towers::TowerPart>(); block && other.HasTag(Tags::TowerPart))
    block->HitValueCheck(damage, false);
  if (auto gun = other.Get<Towers::TowerWeaponPart>(); gun && other.HasTag(Tags::TowerWeapon))
    gun->HitOutside(damage, true, nullptr);
}

void EnemyBossLightCruiser::DetonateExplosive(bool towerTouched) {
  // Detached first, so that the explosive does not share the fate of the ship's object.
  if (!explosive->IsExploded()) explosive->transform.SetParent(nullptr);
  BossEnd::Pierce(weaponParts, 10000);
  explosive->Explode(towerTouched, 0, -1);
}

void EnemyBossLightCruiser::WeaponDestroyed() {
  if (isDestroyed) return;
  FlyWeaponGeneric::WeaponDestroyed();
  EndManoeuvres();
  BossEnd::CountKill(*this, AchievementType::BossLightCruiserKill);
  BossMusic::Stop();
}

void EnemyBossLightCruiser::OnDisabled() {
  FlyWeaponGeneric::OnDisabled();
  // Disabling the component alone leaves the flight running; only an inactive object ends it.
  if (!object.IsActive()) EndManoeuvres();
}

void EnemyBossLightCruiser::EndManoeuvres() {
  for (Tween tween : {moveTween, rotateTween, tiltTween}) tween.Kill();
  charging.Stop();
  SoundsManager::StopSound(SOUND_NAME_MOVING, object.Id());
}

void EnemyBossLightCruiser::OnDestroyed() {
  // Otherwise the shield would keep a handler of a ship that is gone. The shield itself may have
  // been destroyed first.
  if (weaponShield) weaponShield->Deactivating.Remove(this, &Self::ShieldDeactivationgHandler);
}

}  // namespace Logic::Weapon
