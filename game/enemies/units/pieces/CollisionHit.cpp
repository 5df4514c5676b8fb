/*
 * Turns whatever the mace touches into damage. Solid contacts go to Strike, which picks a handler
 * by tag, and triggers go to the shield handlers or to StrikeDefence. While isMaxDamageEnable is
 * set, a blow on the tower or its weapon uses damageValue, and EndFullStrike then clears the flag,
 * so that later ones count the body's speed. A solid hit on a known tag also stops the snail's
 * chains.
 */
#include "game/enemies/units/pieces/CollisionHit.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/TowerShieldSkill.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InitController.h"
#include "game/enemies/units/ground/EnemyGroundSnail.h"
#include "game/level/night/SpotlightTower.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

void CollisionHit::Strike(const Contact& contact) {
  SceneObject& other = *contact.object;
  // A contact may come without points, and the mace's own position then stands in.
  Vector2 place = contact.points.empty() ? Vector2(transform.Position()) : contact.points.front().place;
  if (other.Tag() == "TowerPart" && !other.Get<SpotlightTower>()) {
    StrikeTower(other, place);
  } else if (other.Tag() == "TowerWeapon") {
    StrikeTowerWeapon(other, place);
  } else if (other.Tag() == "GroundDefence") {
    StrikeDefence(other);
  } else if (other.Tag() == "PlayerPetPart") {
    if (Ref<PetPart> part = other.Get<PetPart>()) part->weaponGeneric->OnPetDestroyed();
  } else {
    return;
  }
  StopChains();
}

void CollisionHit::StrikeTower(SceneObject& block, Vector2 place) {
  // A full blow spreads over the tower around the place of impact, while a weak one reaches just
  // this block, and only if it has a body.
  if (isMaxDamageEnable) {
    if (auto tower = block.GetAbove<Logic::Towers::Tower>())
      tower->RadiusDamage(place, FullDamage(), RadiusMultiplier, 1000, false);
    EndFullStrike(place);
  } else if (auto part = block.Get<Logic::Towers::TowerPart>(); part && block.Get<Body>()) {
    part->HitValueCheck(Speed(), false);
  }
}

void CollisionHit::StrikeTowerWeapon(SceneObject& weapon, Vector2 place) {
  auto part = weapon.Get<Logic::Towers::TowerWeaponPart>();
  if (isMaxDamageEnable) {
    if (part) part->HitOutside(FullDamage(), false, object);
    EndFullStrike(place);
  } else if (part && weapon.Get<Body>()) {
    part->HitOutside(Speed(), false, object);
  }
}

// The flag is neither read nor cleared here, so a defence takes damageValue at every contact, also
// while the touch lasts.
void CollisionHit::StrikeDefence(SceneObject& defence) {
  if (auto part = defence.Get<Logic::Part::GroundDefencePart>()) part->DefenceHit(damageValue);
}

// This scales the field itself, so it may run once per swing: 100 with a multiplier of 0.5 becomes
// 50, and a second call would give 25. Its callers clear the flag right after it.
float CollisionHit::FullDamage() {
  if (Ref<InitController> game = InitController::instance; game && game->IsLevelSimplified())
    damageValue *= game->SimplifiedDamageMultiplier();
  return damageValue;
}

void CollisionHit::EndFullStrike(Vector2 place) {
  EffectManager::PlayEffect(EffectManager::EffectsType::DemolisherHit, place, 1.5f);
  EffectManager::PlayCameraShakeEffect(1, 100, 100);
  isMaxDamageEnable = false;
}

void CollisionHit::OnTriggerEnter(Collider& other) {
  if (other.object.Tag() == "TowerShieldSkill")
    MeetTowerShield(other.object);
  else if (other.object.Tag() == "Shield")
    MeetShield(other.object);
  else
    OnTriggerStay(other);
}

void CollisionHit::OnTriggerStay(Collider& other) {
  if (other.object.Tag() != "GroundDefence") return;
  StrikeDefence(other.object);
  StopChains();
}

void CollisionHit::MeetTowerShield(SceneObject& shield) {
  // This shield destroys the mace's own part, so there is nothing left to bounce.
  if (shield.Get<Logic::Skills::TowerShieldSkill>()) return Get<WeaponPart>()->PartDestroyed(false);
  if (auto dome = shield.Get<Logic::Shield::EnergeticTowerShield>()) {
    dome->ShieldHit(damageValue);
    dome->ShieldReact();
  }
  Bounce();
}

void CollisionHit::MeetShield(SceneObject& other) {
  auto shield = other.Get<Logic::Shield::ShieldBase>();
  // The collider may sit on a child of the object that holds the shield.
  if (!shield && other.transform.Parent()) shield = other.transform.Parent()->Get<Logic::Shield::ShieldBase>();
  if (!shield) return;
  Bounce();
  // Bounce has already changed the velocity: a mace that came at (3, -4) now has (0, 4), and
  // counts 4 rather than 5.
  shield->ShieldHit(isMaxDamageEnable ? damageValue : Speed());
  shield->ShieldReact();
}

void CollisionHit::Bounce() {
  float rise = Get<Body>()->Velocity().y;
  StopChains();
  Get<Body>()->SetVelocity({0, -rise});
}

void CollisionHit::StopChains() {
  if (snail) snail->SetChainsVelocity(0, 0);
}

float CollisionHit::Speed() const { return Get<Body>()->Velocity().Length(); }
