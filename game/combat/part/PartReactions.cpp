/*
 * The reactions shared by several kinds of parts are plain functions here, called from the parts'
 * own trigger, contact and projectile handlers. OnEntered and OnStruck find out what has touched
 * the part and call back its ProjectileReact or DebrisReact. From there the part takes its damage
 * from ForceOnce or TakeDebrisHit and lets ShowHit play the effects. What was hit is remembered in
 * the projectile and not here.
 */
#include "game/combat/part/PartReactions.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/WheelJoint.h"

namespace PartReactions {

void OnEntered(WeaponPart& part, Collider& other) {
  Ref<Logic::Projectile::BaseProjectile> projectile;
  if (other.object.HasTag(Tags::Projectile)) {
    projectile = other.Get<Logic::Projectile::BaseProjectile>();
  } else if (other.object.HasTag(Tags::SawTeeth)) {
    // A tooth is not a projectile itself. It is asked for the saw it belongs to and told which
    // object it has touched.
    if (auto teeth = other.Get<Logic::Projectile::SawProjectileTeeth>())
      projectile = teeth->GetBaseProjectile(part.object);
  }
  if (projectile) part.ProjectileReact(*projectile);
}

bool OnStruck(WeaponPart& part, const Contact& contact) {
  // The caller must have checked that contact.object is not null.
  if (!contact.object->HasTag(Tags::DestroyedCatapultPart) && !contact.object->HasTag(Tags::DestroyedProjectilePart))
    return false;
  part.DebrisReact(*contact.object, contact.relativeVelocity.Length());
  return true;
}

void PassIsland(const WeaponPart& part, const Contact& contact) {
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  // All three must hold: the other collider lies on the platform layer, the unit is a ground
  // weapon, and it has a wheel joint, even an inactive one. Otherwise the contact stays solid.
  if (contact.other->object.Layer() != Layers::Number("Platform") || !dynamic_cast<IGroundWeapon*>(unit.Get()) ||
      !unit->GetBelow<WheelJoint>(Inactive::Include))
    return;
  Ref<::WeaponController> island = contact.other->GetAbove<::WeaponController>();
  // Only this pair of colliders is set to ignore each other, so each part of the cart gets past
  // the rock by its own contact. The island the unit belongs to still carries it.
  if (island && island != unit->WeaponController()) contact.own->Ignore(*contact.other);
}

void TakeDebrisHit(WeaponPart& part, float hitForce) {
  // Light touches do nothing. A force of 12 costs 2 health before the part's own rules, a force of
  // 1 costs nothing.
  if (hitForce > 1) part.PartHit(nullptr, hitForce / 6, false, false);
}

float ForceOnce(const WeaponPart& part, Logic::Projectile::BaseProjectile& projectile) {
  // The first call marks the part's object in the projectile and returns the full damage, say 20.
  // A second call for the same object returns 0.
  if (projectile.IsHittedInObject(part.object.Id())) return 0;
  projectile.HitInObject(part.object.Id());
  return projectile.GetProjectileDefaultDamage();
}

// Splinters or sparks where it has hurt a part that still stands.
static void ShowWound(const WeaponPart& part, const Logic::Projectile::BaseProjectile& projectile) {
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  // The unit's last damage source must be this very projectile, so the damage has to be dealt
  // before the effect is asked for.
  bool hasHurt = unit && unit->LastDamageSource.Get() == &projectile && projectile.IsHittedInObject(part.object.Id());
  if (!hasHurt || part.IsDestroyed()) return;
  using Effect = EffectManager::EffectsType;
  Effect look = part.partMaterial == WeaponPartMaterial::Metal ? Effect::SawMetalHit : Effect::WoodHit;
  EffectManager::PlayEffect(look, projectile.transform.Position(), 1);
}

void ShowHit(const WeaponPart& part, const Logic::Projectile::BaseProjectile& projectile, float hitForce) {
  // This also keeps a repeated touch quiet, since ForceOnce gave it 0.
  if (hitForce <= 3) return;
  ShowWound(part, projectile);
  if (part.partMaterial != WeaponPartMaterial::Wood) return;
  bool sticks = IsKindOf(projectile, {"BallistaHarpoonSimple", "ArrowProjectile", "HarpoonProjectile",
                                      "StickmanProjectileArrow", "StickmanProjectileSpear"});
  SoundsManager::PlaySound(sticks ? "StuckArrow_Wood" : "WoodHit", {.maxAmountOnScene = WeaponPart::maxHitSoundCalled});
}

void ThawForGood(WeaponPart& part) {
  if (!part.IsFrozen()) return;
  part.DisableFrozen(-1);
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  if (!unit) return;
  // The part has to be thawed before this count, or it would still count itself. With two of three
  // frozen parts left, the unit stays frozen.
  unit->SetIsFrozen(std::ranges::any_of(unit->weaponParts, [](const auto& each) { return each && each->IsFrozen(); }));
  unit->OnPartUnFrozen(part);
}

bool IsKindOf(const Object& object, std::initializer_list<std::string_view> classes) {
  for (const Type* type = &object.GetType(); type; type = type->base) {
    // Only the name after the last dot is compared. Without a dot, npos + 1 wraps to 0 and the
    // whole name is kept.
    std::string_view name = std::string_view(type->name).substr(type->name.find_last_of('.') + 1);
    if (std::ranges::find(classes, name) != classes.end()) return true;
  }
  return false;
}

}  // namespace PartReactions
