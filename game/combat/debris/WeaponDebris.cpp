/*
 * Manages the pieces that a weapon part breaks into. InitPart stores what the pieces need and
 * hides them, ActivateDebris lets them loose at the part's place, and ForceDeactivate puts them
 * away. Where DebrisShards makes the pieces, RenewShards keeps the list in step with the drawing,
 * and it runs again before sprites are set and before each break.
 */
#include "game/combat/debris/WeaponDebris.h"

#include "game/combat/debris/BreakEffect.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"

template <class Step>
void WeaponDebris::EachPiece(Step step) {
  // Pieces may be destroyed while the list still holds them.
  for (const Ref<WeaponDebrisParticle>& piece : particleList)
    if (piece) step(*piece);
}

void WeaponDebris::InitPart(int orderInLayer, WeaponPartMaterial partMaterial, Ref<WeaponPart> part) {
  constexpr int weaponThatSpinsNothing = 4;
  parentPart = part;
  // Order and material are stored before RenewShards, which hands them to pieces cut later.
  order = orderInLayer;
  material = partMaterial;
  if (particleList.empty()) particleList = GetAllBelow<WeaponDebrisParticle>(Inactive::Include);
  EachPiece([this](WeaponDebrisParticle& piece) { piece.InitParticle(order, material, this); });
  object.SetActive(false);
  if (IsOfflineFight()) RenewShards();  // in the menu and the shop next to nothing ever breaks
  Ref<Logic::Global::DataManager> progress = Logic::Global::DataManager::instance;
  if (IsOfflineFight() && progress && progress->GetSelectedCatapult() == weaponThatSpinsNothing)
    isRotationAllowed = false;
}

void WeaponDebris::RenewShards() {
  Ref<DebrisShards> shards = Get<DebrisShards>();
  if (!shards || !shards->IsOutdated()) return;
  // The old shards leave the list before Cut, which reuses some and destroys the surplus. Going
  // from 6 to 4, the list loses 6 and gains 4, without duplicates or dead entries.
  for (const Ref<WeaponDebrisParticle>& old : shards->Pieces()) std::erase(particleList, old);
  for (const Ref<WeaponDebrisParticle>& piece : shards->Cut()) {
    piece->InitParticle(order, material, this);
    AddParticle(piece);
  }
}

void WeaponDebris::InitDebrisSprites(GameSide side, const std::string& weaponName, int weaponLevel) {
  RenewShards();
  EachPiece([&](WeaponDebrisParticle& piece) { piece.SetSprite(side, weaponName, weaponLevel); });
}

void WeaponDebris::ActivateDebris(Ref<Transform> partTransform, bool allInactive) {
  if (partTransform) {
    transform.SetPosition(partTransform->Position());
    transform.SetRotation(partTransform->Rotation());
  }
  // Cut gives the pieces their places, so this has to come before they are let loose.
  RenewShards();
  bool isEnemys = parentPart && parentPart->GetWeaponSide() == GameSide::AI;
  EachPiece([&](WeaponDebrisParticle& piece) {
    piece.ActivateParticle(allInactive, isRotationAllowed);
    if (isEnemys && !piece.Tags().Contains("Enemy")) piece.Tags().Add("Enemy");
  });
  FrozenLook::RemoveFrom(object);
  // Looks at the object before it is switched on below, so a second call during the same break
  // doesn't play the effect again. The pieces are already loose, and the effect's leap replaces
  // their velocity.
  if (Ref<BreakEffect> effect = Get<BreakEffect>(); effect && !object.ActiveSelf())
    effect->Play(material, particleList);
  object.SetActive(true);
}

void WeaponDebris::SetParticlesOnFire() {
  EachPiece([](WeaponDebrisParticle& piece) {
    // Each piece draws for itself, and roughly a quarter catch fire.
    if (Random::Shared().Range(0, 100) > 75) piece.SetOnFire();
  });
}

void WeaponDebris::SetFrozen() {
  EachPiece([](WeaponDebrisParticle& piece) { piece.SetFrozen(); });
}

void WeaponDebris::AddVelocityAfterDestruction(Vector2 originPoint) {
  EachPiece([&](WeaponDebrisParticle& piece) { piece.PushFromOrigin(originPoint); });
}

void WeaponDebris::ForceDeactivate() {
  EachPiece([](WeaponDebrisParticle& piece) { piece.ForceDeactivate(); });
  FrozenLook::RemoveFrom(object);
  object.SetActive(false);
}

void WeaponDebris::FillParticleArray() {
  // Unlike InitPart, this replaces a list that content has filled.
  particleList = GetAllBelow<WeaponDebrisParticle>(Inactive::Include);
  if (particleList.size() != 1) return;
  // A lone piece stands for the whole, so it is put exactly on the debris's own place and
  // rotation.
  particleList.front()->transform.SetLocalPosition({});
  particleList.front()->transform.SetLocalRotation({});
}
