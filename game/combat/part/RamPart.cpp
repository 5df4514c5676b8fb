/*
 * A battering ram's part passes contacts and projectiles on to the ram and breaks on its own when
 * its health or a fall demands it. OnContactEnter sorts out what was touched: debris, an island,
 * the target, a fence or the ground. Projectiles go through ProjectileReact, which takes the force
 * once, deals it and then shows it. A destroyed part ignores both triggers and contacts.
 */
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "runtime/physics/Contact.h"

// A part of a battering ram. It tells the ram when it has reached its target.
class RamPart : public WeaponPart {
  FIELDS(RamPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool allInactive) override;

  void SetPartSprite();
  void SetWeaponSprite();
  void SetPlayerSprite();
  void SetPlayerSprite(int weaponIndex);

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
};

// A part without a unit belongs to no side.
GameSide RamPart::GetWeaponSide() const { return weaponBase ? weaponBase->GameSide() : GameSide::None; }

void RamPart::ResetPart(bool resetPosition) {
  // The base reset goes first, so that the sprite's health factor is applied to the reset part.
  WeaponPart::ResetPart(resetPosition);
  SetPartSprite();
}

void RamPart::SetPartSprite() {
  if (GetWeaponSide() == GameSide::Player1)
    SetPlayerSprite();
  else
    SetWeaponSprite();
}

void RamPart::SetWeaponSprite() {
  // With an index of -1 the part keeps its look, and its health is not scaled.
  if (spriteIndexInAtlas != -1)
    ScaleOrLeaveOut(Logic::Part::TryWearEnemySprite(*this, *weaponBase), Logic::Part::EnemyHealthFactor(*weaponBase));
}

void RamPart::SetPlayerSprite() { SetPlayerSprite(WeaponDataLoader::instance->CurrentCatapult()); }

void RamPart::SetPlayerSprite(int weaponIndex) {
  ScaleOrLeaveOut(Wear(Logic::Part::OwnedWeaponSprite(weaponIndex, spriteIndexInAtlas)),
                  Logic::Part::EnemyHealthFactor(*weaponBase));
}

void RamPart::PartDestroyed(bool allInactive) {
  // The flag is set before the unit is told. If the unit breaks its parts in answer, the second
  // call for this part ends here.
  if (IsDestroyed()) return;
  SetIsDestroyed(true);
  // The unit learns whether the part was critical before the base class deals with the part
  // itself.
  weaponBase->PartDestroyed(isCriticalPart);
  WeaponPart::PartDestroyed(allInactive);
}

void RamPart::OnTriggerEnter(Collider& other) {
  if (!IsDestroyed()) PartReactions::OnEntered(*this, other);
}

void RamPart::OnContactEnter(const Contact& contact) {
  // OnStruck reads contact.object, so the null test must stand before it. Debris ends the handling
  // here.
  if (IsDestroyed() || !weaponBase || !contact.object || PartReactions::OnStruck(*this, contact)) return;
  // This comes before the tags are sorted, because it looks at the colliders and their layer,
  // whatever the object is tagged.
  PartReactions::PassIsland(*this, contact);
  const SceneObject& other = *contact.object;
  Ref<WeaponPart> part = other.HasTag(Tags::CatapultPart) ? other.Get<WeaponPart>() : nullptr;
  // In tank mode the first player's tank takes the place of the tower as the ram's target.
  bool isPlayersTank = part && part->GetWeaponSide() == GameSide::Player1 && IsActiveScene(SceneIndex::TankMode);
  if (isPlayersTank || other.HasTag(Tags::TowerPart)) {
    // The unit is asked for its type, so a part on a unit that is no battering ram simply reports
    // nothing.
    if (auto* ram = dynamic_cast<Logic::Weapon::Ram::BatteringRamBase*>(weaponBase.Get())) ram->TowerTouched();
  } else if (other.HasTag(Tags::GroundDefence)) {
    SoundsManager::PlaySound("BatteringRam_StuckFence");
  } else if (other.HasTag(Tags::Ground) && weaponBase->WeaponController()->isImprisonedInBubble) {
    // Touching the ground breaks the part only while the unit is held in a bubble. Otherwise a ram
    // stands on the ground all the time.
    PartDestroyed(false);
  }
}

void RamPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  // Leaving before ForceOnce keeps a friendly projectile from being marked as having hit this
  // part.
  if (projectile.Side() == GetWeaponSide()) return;
  // Compared with the state after PartHit, this gives the kill to the projectile that brought the
  // ram down and not to later ones.
  bool wasUnitLost = weaponBase->IsDestroyed();
  float force = PartReactions::ForceOnce(*this, projectile);
  projectile.ProjectileCatapultReaction(*this);
  projectile.HitInWeapon(weaponBase->object.Id(), false);
  PartHit(&projectile, force, false, false);
  if (!wasUnitLost && weaponBase->IsDestroyed()) projectile.EnemyKilledByProjectile(weaponBase->object.Id(), false);
  // It must follow PartHit, because the wound is shown only if this projectile is already the
  // unit's last damage source.
  PartReactions::ShowHit(*this, projectile, force);
}

void RamPart::DebrisReact(SceneObject&, float hitForce) { PartReactions::TakeDebrisHit(*this, hitForce); }
