/*
 * Handles one body of a pet: its look, its frozen state, its contacts and its change into debris.
 * Initialize must run first, because it records the authored state that ResetPart restores for
 * another life. Contacts are sorted by tag here and passed to the owning pet, which decides what a
 * hit on a projectile, tower, ground or enemy means for it.
 */
#include "game/abilities/pets/PetPart.h"

#include "game/abilities/pets/PetDestroyedPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/Tags.h"
#include "game/level/paths/DrillWormPath.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace {
void ShowFromSheet(SpriteRenderer& look, const SpriteSheet& sheet, int index) {
  // OwnSprite stands for the place of the sprite already worn, so the part finds its counterpart
  // in another sheet.
  if (index == SpriteSheet::OwnSprite) index = SpriteSheet::IndexOf(look.sprite);
  // Where the sheet has no such sprite, the old look stays.
  if (Ref<Sprite> sprite = sheet[index]) look.sprite = sprite;
}
}  // namespace

void PetPart::Wear(const SpriteSheet& whole, const SpriteSheet& destroyed) {
  ShowFromSheet(*Get<SpriteRenderer>(), whole, spriteIndexInAtlas);
  for (const Ref<PetDestroyedPart>& piece : destroyedPartsHolder->parts) {
    SpriteRenderer& look = *piece->Get<SpriteRenderer>();
    ShowFromSheet(look, destroyed, piece->spriteIndexInAtlas);
    // The collider takes the outline of the new sprite, so that debris collides as it looks.
    if (auto shape = piece->Get<PolygonCollider>(); shape && look.sprite) shape->SetPaths(look.sprite->Outline());
  }
}

void PetPart::Initialize(PetWeaponGeneric& pet) {
  weaponGeneric = pet;
  destroyedPartsHolder->Initialize(pet.SortingOrderLayer);
  Body = Get<::Body>();
  // The authored values are recorded once. A later call would find a part already moved or changed
  // in mass and take that for the original.
  if (cachedValues) return;
  baseMass = Body->Mass();
  baseGravityScale = Body->GravityScale();
  CachedValues& cache = cachedValues.emplace();
  // Place, turn and scale are local, so they mean the same only under the same parent.
  cache.CacheValue(transform.Parent(), [this](Ref<Transform> parent) { transform.SetParent(parent); });
  cache.CacheValue(transform.LocalPosition(), [this](Vector3 place) { transform.SetLocalPosition(place); });
  cache.CacheValue(transform.LocalRotation(), [this](Quaternion turn) { transform.SetLocalRotation(turn); });
  cache.CacheValue(transform.LocalScale(), [this](Vector3 scale) { transform.SetLocalScale(scale); });
  cache.CacheValue(Body->Kind(), [this](BodyKind kind) { Body->SetKind(kind); });
}

void PetPart::ResetPart() {
  object.SetActive(true);
  destroyedPartsHolder->ResetParts();
  destroyedPartsHolder->object.SetActive(false);
  SetPartUnFrozen();
  // Needs an earlier Initialize, as cachedValues is empty until then.
  cachedValues->Restore();
  if (IsGround()) ClearRoad();
}

// A walking pet comes from outside the field, and its road leads past the foot of the tower.
void PetPart::ClearRoad() {
  // Colliders are ignored pair by pair, so this covers the obstacles that exist at the time of the
  // reset.
  for (const char* tag : {Tags::TowerPart, Tags::GameBound})
    for (const Ref<SceneObject>& obstacle : SceneObject::FindAllWithTag(tag))
      for (const Ref<Collider>& collider : obstacle->GetAll<Collider>()) Get<Collider>()->Ignore(*collider);
}

void PetPart::LaunchDebris() {
  destroyedPartsHolder->transform.SetPosition(transform.Position());
  destroyedPartsHolder->object.SetActive(true);
  destroyedPartsHolder->ActivateAllParts();
}

void PetPart::PartDestroyed() {
  object.SetActive(false);
  if (!weaponGeneric->IsFrozen) return;
  // The debris of a frozen pet looks frozen too.
  for (const Ref<PetDestroyedPart>& piece : destroyedPartsHolder->parts) piece->SetPartFrozen();
}

bool PetPart::IsGround() const { return weaponGeneric && weaponGeneric->IsWalking(); }

void PetPart::SetPace(float scaler) {
  // Both values start from the authored ones, so repeated calls do not add up and a scaler of 1
  // restores them. With 2, a mass of 10 becomes 5 and a gravity scale of 1 becomes 2. The scaler
  // must not be 0.
  Body->SetMass(baseMass / scaler);
  Body->SetGravityScale(baseGravityScale * scaler);
}

void PetPart::SetPartFrozen() {
  // A hidden part takes no ice, whereas thawing works on hidden parts as well.
  if (object.IsActive()) SetIsFrozen(true);
}

void PetPart::SetPartUnFrozen() { SetIsFrozen(false); }

void PetPart::SetIsFrozen(bool frozen) {
  looksFrozen = frozen;
  frozen ? FrozenLook::AddTo(object) : FrozenLook::RemoveFrom(object);
}

void PetPart::OnContactEnter(const Contact& contact) {
  if (!weaponGeneric || !contact.object) return;
  const SceneObject& other = *contact.object;
  if (other.HasTag(Tags::Projectile)) weaponGeneric->OnPetDetectProjectile();
  if (other.HasTag(Tags::TowerPart)) weaponGeneric->OnPetDetectTowerPart();
  // The ground matters only to a frozen pet, that is, one that is falling.
  if (other.HasTag(Tags::Ground) && weaponGeneric->IsFrozen) weaponGeneric->OnPetDetectGround();
  if (other.HasTag(Tags::CatapultPart)) MeetEnemy(other);
  // Pets and characters pass through each other after the first touch.
  if (other.HasTag(Tags::CharacterPart)) contact.own->Ignore(*contact.other);
  if (other.HasTag(Tags::Untagged) && other.Get<WeaponPart>()) weaponGeneric->OnPetDestroyed();
}

void PetPart::MeetEnemy(const SceneObject& other) {
  Ref<WeaponPart> part = other.Get<WeaponPart>();
  // A walking pet is stopped by bosses only and rolls on past other enemies.
  if (IsGround() && !(part && part->CheckIsBoss())) return;
  // Pieces of the worm are fatal to a flying pet even without a WeaponPart.
  bool isWorm = other.Get<Logic::Additional::DrillWormEndOfTail>() || other.Get<Logic::Additional::DrillWormBoer>();
  if (isWorm || (part && part->GetWeaponSide() == GameSide::AI)) weaponGeneric->OnPetDestroyed();
}
