/*
 * Shows a sprite mask over a frozen unit or tower, moves it along with the unit and takes it away
 * when the frost time is up or soon after the target is destroyed. Both SetMask forms go through
 * Show and Init, which wipe the state of the last use, and then set the new target and timer. A
 * pooled mask ends by returning to its pool, any other by Restore, which puts it back under its
 * first parent.
 */
#include "game/combat/frost/MaskController.h"

#include "game/combat/part/PartReactions.h"
#include "game/core/GameSide.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/player/tower/Tower.h"
#include "runtime/graphics/renderers/SpriteMask.h"

void MaskController::SetMask(Ref<Logic::Weapon::WeaponGeneric> weponBase, bool isBoss, float size,
                             float frozenDuration) {
  // Show comes first, because its Init clears the target, the boss flag and the offset that are
  // set below.
  Show(size);
  weaponBase = weponBase;
  isBossWeapon = isBoss;
  if (!weaponBase) return;
  // Keeps the distance at the time of the hit: with the mask at (11, 2) and the part at (10, 2) it
  // is (1, 0), so a part that moves to (14, 2) takes the mask to (15, 2).
  if (Ref<WeaponPart> part = weaponBase->partForCheckWeaponCanGetDamage)
    offset = transform.Position() - part->transform.Position();
  float usual =
      weaponBase->GameSide() == GameSide::AI ? GameConsts::frozenDuration : GameConsts::frozenDurationOnPlayer;
  DestroyDelayed(frozenDuration > 0 ? frozenDuration : usual);
}

void MaskController::SetMask(Ref<Logic::Towers::Tower> tower, float size) {
  Show(size);
  towerBase = tower;
  DestroyDelayed(GameConsts::frozenDurationOnTower);
}

void MaskController::Show(float size) {
  Init();
  transform.SetLocalScale({size, size, 0.25f});
  object.SetActive(true);
  SpriteMask& mask = *Get<SpriteMask>();
  mask.sortingLayer = "World";
  mask.order = 32767;
  mask.after = -32740;
}

void MaskController::Init() {
  weaponBase = nullptr;
  towerBase = nullptr;
  isIinited = true;
  initialParent = transform.Parent();
  initialSiblingindex = transform.SiblingIndex();
  isBossWeapon = false;
  isMaskCanDestroy = true;
  offset = {};
  // An old timer would otherwise end the new use too early.
  StopAndNullify(destroyDelayer);
}

void MaskController::OnFrame() {
  bool isLost = (weaponBase && weaponBase->IsDestroyed()) || (towerBase && towerBase->IsDestroyed());
  // The exchange lets the loss of the target ask for the end once, not in every frame.
  if (isLost && std::exchange(isMaskCanDestroy, false)) DestroyDelayed(GameConsts::delayDestroyWeapon);
}

// Bosses and scarabs carry it themselves.
void MaskController::OnLateFrame() {
  if (!weaponBase || isBossWeapon || PartReactions::IsKindOf(*weaponBase, {"EnemyGroundScarab"})) return;
  if (Ref<WeaponPart> part = weaponBase->partForCheckWeaponCanGetDamage)
    transform.SetPosition(Vector2(part->transform.Position()) + offset);
}

void MaskController::DestroyDelayed(float delay) {
  if (ObjectPools::IsFromPool(object)) return ObjectPools::ReturnDelayed(object, delay);
  if (!destroyDelayer) destroyDelayer = InvokeDelayed(this, delay, [this] { Restore(); });
}

void MaskController::OnDisabled() {
  // The flag tells a mask in use from one already put away.
  if (isIinited) DestroyImmediate();
}

void MaskController::DestroyImmediate() {
  if (ObjectPools::IsFromPool(object)) return ObjectPools::ReturnDelayed(object, 0.001f);
  Restore();
}

void MaskController::Restore() {
  // Cleared before the object is switched off, so that OnDisabled does not start the ending again.
  isIinited = false;
  transform.SetParent(initialParent);
  transform.SetSiblingIndex(initialSiblingindex);
  object.SetActive(false);
}

void MaskController::DisposeOnReturnedToPool() {
  isIinited = false;
  Returned();
}
