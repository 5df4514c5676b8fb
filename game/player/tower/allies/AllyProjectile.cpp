/*
 * Sorts what a thrown ally projectile touches and hands it to the handler of its kind. Triggers
 * and solid contacts both end in Touch, so a subclass writes its handlers once for either.
 */
#include "game/player/tower/allies/AllyProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/player/tower/allies/TowerAllyWeaponController.h"
#include "runtime/Log.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers::Weapon {

void AllyProjectile::OnInitialized(TowerAllyWeaponController& allyWeapon) {
  parentController = allyWeapon;
  DamageMultiplier = 1;
}

void AllyProjectile::OnProjectileReturnedToPool() {
  // The state is reset before the event goes out, so a listener that throws the projectile again
  // at once finds it fresh.
  isProjectilePushOff = false;
  DamageMultiplier = 1;
  Guarded("AllyProjectile::ReturnedToPool", [this] { ReturnedToPool(this); });
}

void AllyProjectile::OnTriggerEnter(Collider& other) { Touch(other.object); }

void AllyProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object) Touch(*contact.object);
}

// A match needs both the component and its tag, and the first one ends the search, so one touch
// reaches at most one handler. An object that matches nothing is ignored.
void AllyProjectile::Touch(SceneObject& other) {
  if (auto part = other.Get<WeaponPart>(); part && other.HasTag(Tags::CatapultPart)) return OnDetectWeaponPart(*part);
  // A limb stands for its whole character, so the handler gets the character and not the part.
  if (auto limb = other.Get<Character::CharacterPart>(); limb && other.HasTag(Tags::CharacterPart))
    return OnDetectCharacter(*limb->CharacterController());
  if (auto shot = other.Get<Projectile::BaseProjectile>(); shot && other.HasTag(Tags::Projectile))
    return OnDetectProjectile(*shot);
  if (auto shield = other.Get<Shield::ShieldBase>(); shield && other.HasTag(Tags::Shield))
    return OnDetectShield(*shield);
  if (auto bonus = other.Get<Additional::BaseBonus>(); bonus && other.HasTag(Tags::BonusBird)) OnDetectBonus(*bonus);
}

}  // namespace Logic::Towers::Weapon
