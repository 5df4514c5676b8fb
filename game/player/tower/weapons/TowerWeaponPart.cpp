/*
 * Passes what strikes one piece on to its weapon, and handles the piece's own health, freezing,
 * fall and rebuilding. Join must come first, as it sets the weapon and notes the place to which
 * Rebuild returns the piece. Harm goes up to the weapon, which sends it back down through
 * HitInPart when the piece is a shield. A freeze is a single routine that a new freeze replaces
 * and a rebuild cuts short.
 */
#include "game/player/tower/weapons/TowerWeaponPart.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/ShieldCover.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"
#include "game/player/tower/weapons/ITowerWeaponFrozenReact.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers {

void TowerWeaponPart::OnEnabled() {
  EventManager::shieldEnabled.Add(this, &TowerWeaponPart::ShieldEnabled);
  EventManager::shieldDisabled.Add(this, &TowerWeaponPart::ShieldDisabled);
  // While disabled the piece hears no shield events, so the present state is asked for anew.
  isInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForTower, GameSide::Player1);
}

void TowerWeaponPart::OnDisabled() {
  EventManager::shieldEnabled.Remove(this, &TowerWeaponPart::ShieldEnabled);
  EventManager::shieldDisabled.Remove(this, &TowerWeaponPart::ShieldDisabled);
}

void TowerWeaponPart::ShieldEnabled(Ref<Shield::ShieldBase> shield) {
  if (shield->Get<Shield::EnergeticTowerShield>()) isInvulnerability = true;
}

void TowerWeaponPart::ShieldDisabled(Ref<Shield::ShieldBase> shield) {
  if (shield->Get<Shield::EnergeticTowerShield>()) isInvulnerability = false;
}

// Place, rotation and scale are taken as they are now, so the piece must still sit where it
// belongs.
void TowerWeaponPart::Join(TowerWeapon& weapon) {
  parentWeapon = weapon;
  rigidbody = Get<Body>();
  frozenDependency = Get<PartFrozenDependency>();
  animator = Get<Animator>();
  health = maxHealth;
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialScale = transform.LocalScale();
}

void TowerWeaponPart::ShowSprites(const SpriteSheet& full, const SpriteSheet& destroyed) {
  auto show = [](SpriteRenderer& look, const SpriteSheet& sheet, int index) {
    // OwnSprite looks up the number of the sprite now shown and takes the same number from the new
    // sheet, so both sheets need the same order. Any other index is used directly.
    look.sprite = sheet[index == SpriteSheet::OwnSprite ? SpriteSheet::IndexOf(look.sprite) : index];
  };
  show(*Get<SpriteRenderer>(), full, detailIndex);
  if (!weaponDebris) return;
  weaponDebris->InitPart(-5, WeaponPartMaterial::Wood, nullptr);
  for (const auto& piece : weaponDebris->particleList) show(*piece->Renderer(), destroyed, piece->debrisIndex);
}

void TowerWeaponPart::OnTriggerEnter(Collider& other) {
  if (!parentWeapon || parentWeapon->IsKilled() || !other.object.HasTag(Tags::Projectile)) return;
  auto projectile = other.Get<Projectile::BaseProjectile>();
  // Shots of the weapon's own side pass through without effect.
  if (projectile && projectile->Side() != parentWeapon->GameSide)
    projectile->ProjectileTowerWeaponReaction(*parentWeapon);
}

void TowerWeaponPart::OnContactEnter(const Contact& contact) {
  if (!parentWeapon || parentWeapon->IsKilled() || !contact.object || contact.points.empty()) return;
  if (!contact.object->HasTag(Tags::DestroyedCatapultPart) && !contact.object->HasTag(Tags::DestroyedProjectilePart))
    return;
  float speed = contact.points.front().relativeVelocity.Length();
  // Only the first contact point counts. Debris at a speed of 12 does 2 damage, and at 1 or less
  // it does none.
  if (speed > 1) parentWeapon->WeaponHit(speed / 6, false, nullptr);
}

void TowerWeaponPart::HitOutside(float force, bool isPenetration, Ref<SceneObject> source) {
  if (parentWeapon && !isInvulnerability) parentWeapon->WeaponHit(force, isPenetration, source);
}

// Reached through the weapon, for its shields. Pieces without health of their own take no harm,
// and one already below zero does not fall a second time.
void TowerWeaponPart::HitInPart(float force) {
  if (isShieldDisable || !IsHasHealth() || health < 0) return;
  health -= force;
  if (health > 0) return;
  if (rigidbody) rigidbody->SetKind(BodyKind::Dynamic);
  parentWeapon->OnPartDestroyed(*this);
}

void TowerWeaponPart::ComeLoose() {
  // Projectiles stuck in the piece go back to their pool first, or they would vanish or fall along
  // with it.
  for (const auto& stuck : GetAllBelow<Projectile::BaseProjectile>()) stuck->ReturnToPool();
  if (weaponDebris) {
    weaponDebris->ActivateDebris(transform, false);
    object.SetActive(false);
  } else if (rigidbody && rigidbody->Kind() == BodyKind::Kinematic) {
    // Static bodies do not get here, which is why TowerWeapon::TowerDestroyed makes them dynamic
    // beforehand.
    rigidbody->SetKind(BodyKind::Dynamic);
    rigidbody->SetGravityScale(3.5f);
    rigidbody->SetMass(1);
  }
}

void TowerWeaponPart::Repair(float healthPercentage, bool forced) {
  // Has to be asked before health rises, since IsDestroyed is read from it.
  if (forced || IsDestroyed()) Rebuild();
  // Health below zero counts as 0. With a maximum of 80 and a repair of 50 percent, a piece at -10
  // gets 40 and one at 60 stops at 80.
  if (IsHasHealth()) health = std::min(maxHealth, maxHealth * healthPercentage / 100 + std::max(health, 0.0f));
}

void TowerWeaponPart::Rebuild() {
  frost.Stop();
  // The stopped routine no longer reaches its own Thaw, so the ice has to be taken off here.
  if (isFrozen) Thaw();
  // The parent comes first, because the values that follow are relative to it.
  transform.SetParent(initialParent);
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalScale(initialScale);
  if (rigidbody) {
    rigidbody->SetKind(BodyKind::Kinematic);
    rigidbody->Stop();
  }
  if (weaponDebris) weaponDebris->ForceDeactivate();
  object.SetActive(true);
}

void TowerWeaponPart::SetFrozen(float duration) {
  // The latest freeze counts in full: one of 5 seconds, repeated after 3, ends 8 seconds after the
  // first.
  frost.Stop();
  if (parentWeapon->towerWeaponController) parentWeapon->towerWeaponController->OnPartFrozen(*this, duration);
  if (auto listener = parentWeapon->Get<ITowerWeaponFrozenReact>()) listener->OnPartFrozen(*this, duration);
  if (object.IsActive()) {
    frost = StartRoutine(StayFrozen(duration));
    if (frozenDependency) frozenDependency->FreezeDependencies(duration);
  }
  frozenTime = duration;
}

Routine TowerWeaponPart::StayFrozen(float duration) {
  if (animator) animator->SetEnabled(false);
  isFrozen = true;
  // Ice left from a freeze that was cut short by a new one is kept, not laid on twice.
  if (Ref<SpriteRenderer> look = Get<SpriteRenderer>(); look && !frozenPartChild)
    frozenPartChild = ::FrozenPart::GetOrCreate(transform, look);
  co_await Seconds(duration);
  Thaw();
}

void TowerWeaponPart::Thaw() {
  isFrozen = false;
  // The field is emptied before the release, so the next freeze makes new ice.
  if (frozenPartChild) std::exchange(frozenPartChild, nullptr)->Releace();
  if (frozenDependency) frozenDependency->UnfreezeDependency();
  if (animator) animator->SetEnabled(true);
  if (auto listener = parentWeapon->Get<ITowerWeaponFrozenReact>()) listener->OnPartUnFrozen(*this);
}

}  // namespace Logic::Towers
