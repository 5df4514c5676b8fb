/*
 * Clears the field's edge and cuts the ground. What enters the trigger is sorted by tag, then by
 * the projectile above it, and goes back to its pool, to the spent debris or out of sight; a
 * hidden part may also end its unit. The ground is a set of four-cornered outlines: each pit
 * rebuilds the set from what is left, and ResetGround restores the corners that OnCreated saved.
 */
#include "game/level/props/GameBounds.h"

#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/props/SpentDebris.h"
#include "runtime/Log.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Additional {
namespace {

using GroundOutline = std::vector<Vector2>;

// Takes the outline by value, so the collider's own path stays as it is. Only x changes, and each
// piece keeps the old heights.
GroundOutline PieceBetween(GroundOutline outline, float left, float right) {
  outline[GameBounds::BottomLeft].x = outline[GameBounds::TopLeft].x = left;
  outline[GameBounds::BottomRight].x = outline[GameBounds::TopRight].x = right;
  return outline;
}

void TakeBackDebris(SceneObject& piece) {
  Ref<WeaponDebrisParticle> debris = piece.Get<WeaponDebrisParticle>();
  if (debris) debris->ForceDeactivate();
  KeepAsSpentDebris(piece.transform, debris ? debris->GetWeaponGeneric() : nullptr);
}

// A unit of which nothing is left on the field could neither be hit nor let its wave end. Its wings, which nothing can
// hit, fall for ever.
void EndUnitOfLast(SceneObject& thing) {
  // The thing may be a part or the unit itself.
  Ref<WeaponPart> part = thing.Get<WeaponPart>();
  Ref<Weapon::WeaponGeneric> unit = part ? part->WeaponBase() : thing.Get<Weapon::WeaponGeneric>();
  if (!unit || unit->IsDestroyed()) return;
  auto isLeft = [](const Ref<WeaponPart>& each) {
    return each && each->object.IsActive() && !each->IsDestroyed() && each->Get<Collider>();
  };
  if (std::ranges::none_of(unit->weaponParts, isLeft)) unit->WeaponDestroyed();
}

// A wave and a digger's drill leave the field on purpose.
bool MayLeaveField(const SceneObject& thing) {
  return thing.HasTag(Tags::Explosive) || thing.HasTag(Tags::WaveSkill) || thing.HasTag(Tags::FreezingWaveSkill) ||
         thing.Name() == "Boer" || thing.Name() == "boerPart";
}

}  // namespace

void GameBounds::OnCreated() {
  // The first path needs at least four points in the order of Corners. It must be read before a
  // pit is cut.
  if (groundCollider) std::copy_n(groundCollider->Path(0).begin(), 4, defaultCornersPos.begin());
}

float GameBounds::GroundHeight() const { return groundCollider->transform.Position().y + defaultCornersPos[TopLeft].y; }

// Ground from -20 to 20 with a pit from -5 to 5 leaves -20 to -5 and 5 to 20. A second pit from 3
// to 8 keeps the first piece whole and trims the other to 8 to 20. A piece wholly inside the pit
// is dropped.
void GameBounds::MakeGroundPit(float pitMinPos, float pitMaxPos) {
  if (pitMaxPos <= pitMinPos) return;
  std::vector<GroundOutline> remaining;
  bool isAnyBeyond = false;
  for (int index = 0; index < groundCollider->PathCount(); index++) {
    const GroundOutline& outline = groundCollider->Path(index);
    float left = outline[TopLeft].x, right = outline[TopRight].x;
    isAnyBeyond |= right > pitMinPos;
    if (left < pitMinPos) remaining.push_back(PieceBetween(outline, left, std::min(right, pitMinPos)));
    if (right > pitMaxPos) remaining.push_back(PieceBetween(outline, std::max(left, pitMaxPos), right));
  }
  if (!isAnyBeyond)
    return Log::Error("Not found point for make pit: PC: " + std::to_string(groundCollider->PathCount()));
  groundCollider->SetPaths(std::move(remaining));
}

void GameBounds::ResetGround() {
  groundCollider->SetPaths({GroundOutline(defaultCornersPos.begin(), defaultCornersPos.end())});
}

void GameBounds::OnTriggerEnter(Collider& other) {
  SceneObject& thing = other.object;
  if (thing.HasTag(Tags::Projectile)) {
    if (auto projectile = thing.Get<Projectile::BaseProjectile>()) projectile->ReturnToPool();
  } else if (thing.HasTag(Tags::DestroyedCatapultPart)) {
    TakeBackDebris(thing);
  } else if (thing.HasTag(Tags::BonusBird)) {
    if (auto bonus = thing.Get<BaseBonus>()) bonus->CustomDestroy();
  } else if (auto owner = thing.GetAbove<Projectile::BaseProjectile>(); owner && !thing.HasTag(Tags::Explosive)) {
    // A child takes its whole projectile back with it.
    owner->ReturnToPool();
  } else if (!MayLeaveField(thing)) {
    // Hidden first, because EndUnitOfLast counts active parts and would otherwise still find this
    // one.
    thing.SetActive(false);
    EndUnitOfLast(thing);
  }
}

}  // namespace Logic::Additional
