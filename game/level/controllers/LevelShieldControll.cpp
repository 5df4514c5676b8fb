/*
 * Chooses the player's shield, mounts it on the weapon and keeps the state that decides whether it
 * may be raised. PrepareShields takes the shield from the bonus level's data or from the player's
 * selection, and both ways end in Equip. Raising uses up canActivateShield and lowering gives it
 * back, unless the player's end has come between. A preview shield is mounted in the same way but
 * stays apart from this state.
 */
#include "game/level/controllers/LevelShieldControll.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "runtime/content/Content.h"

namespace Logic::Global {

void LevelShieldControll::PrepareShields(Ref<WeaponController> currentPlayer) {
  // Cleared first, so that a level without a shield does not keep the one before.
  // ActivatePlayerShield then does nothing, although canActivateShield is set below.
  currentPlayerShield = nullptr;
  isOwnerGone = false;
  bool hasShield = InitController::UseBonusLevelOverridedSettings() ? PrepareBonusLevelShield(*currentPlayer)
                                                                    : PrepareSelectedShield(*currentPlayer);
  if (Slot()) Slot()->object.SetActive(hasShield);
  canActivateShield = true;
}

bool LevelShieldControll::PrepareBonusLevelShield(WeaponController& player) {
  const BonusLevelData& level = *InitController::instance->LoadBonusLevelData();
  Ref<ShieldData> data = level.spawnedShield;
  if (!data) return false;
  const ShieldController& shields = *ShieldController::instance;
  // The level counts upgrades from 1 and the shield's data from 0: 3 becomes 2, while 1 and 0 both
  // become 0.
  int upgrade = std::max(level.shieldUpgrade - 1, 0);
  if (Slot())
    Slot()->InitSlot(this, data->shieldSprite(), data->GetActiveTime(upgrade), data->GetRechargeTime(upgrade));
  return Equip(player, Content::LoadTemplate(shields.shieldsResourcePath + data->prefabPath), data->shieldType,
               shields.GetIndexByData(data), upgrade);
}

bool LevelShieldControll::PrepareSelectedShield(WeaponController& player) {
  Ref<ShieldController> shields = ShieldController::instance;
  if (!shields || shields->GetSelectedShield() == NoItem) return false;
  if (Slot())
    Slot()->InitSlot(this, shields->GetShieldSprite(), shields->GetShieldActiveTime(),
                     shields->GetShieldRechargeTime());
  return Equip(player, shields->GetShieldPrefab(), shields->GetShieldType(), shields->GetSelectedShield(),
               shields->GetCurrentShieldUpgrade());
}

bool LevelShieldControll::Equip(WeaponController& player, Ref<SceneObject> prefab, ShieldType type, int index,
                                int upgrade) {
  // The slot may already be set up by now; the false result makes PrepareShields hide it.
  if (!prefab) return false;
  currentPlayerShield = Mount(player, prefab, type);
  currentPlayerShield->InitShield(player, index, upgrade);
  DebrisShards::Prepare(currentPlayerShield->object);  // enemies who aim ask for its size, and a dome is large
  currentPlayerShield->Deactivate();
  return true;
}

Ref<Shield::ShieldBase> LevelShieldControll::Mount(WeaponController& player, Ref<SceneObject> prefab, ShieldType type) {
  // The cast to a reference throws std::bad_cast for any other kind of controller, so only a
  // player's weapon can be passed in.
  Ref<Transform> anchor = dynamic_cast<PlayerWeaponController&>(player).GetShieldSpawnPosition(type);
  Ref<Shield::ShieldBase> shield =
      Copy(prefab, anchor->Position(), anchor->Rotation(), anchor)->Get<Shield::ShieldBase>();
  shield->shieldControll = this;
  return shield;
}

void LevelShieldControll::ActivatePlayerShield() {
  // The exchange is reached only when there is a shield. A second call before the shield is
  // lowered finds the flag false and does nothing.
  if (currentPlayerShield && std::exchange(canActivateShield, false)) currentPlayerShield->Activate(false);
}

// The button's timer may run out after the player's end; that does not free the shield.
void LevelShieldControll::DeactivatePlayerShield() {
  if (!currentPlayerShield || canActivateShield) return;
  currentPlayerShield->Deactivate();
  canActivateShield = !isOwnerGone;
}

void LevelShieldControll::RechargeNonActiveSkill(float time) {
  if (Slot()) Slot()->RechargeNonActiveSkill(time);
}

void LevelShieldControll::DeactivateAtDeath() {
  if (!currentPlayerShield) return;
  currentPlayerShield->WeaponDestroyed();
  // Both flags are needed: the first bars raising the shield now, the second keeps a late
  // DeactivatePlayerShield from lifting that bar. PrepareShields resets them.
  canActivateShield = false;
  isOwnerGone = true;
}

void LevelShieldControll::PreviewShield(Ref<WeaponController> currentPlayer, ShieldType type) {
  Ref<SceneObject> prefab = ShieldController::instance->GetShieldPrefab(type);
  if (!prefab) return;
  // Only the latest preview is remembered, so CancelPreviewShield belongs before the next one. The
  // player's own shield and its flags are left alone.
  previewShield = Mount(*currentPlayer, prefab, type);
  previewShield->InitShield(*currentPlayer);
  previewShield->Activate(false);
}

void LevelShieldControll::CancelPreviewShield() {
  if (previewShield) Destroy(Ref<SceneObject>(previewShield->object));
}

}  // namespace Logic::Global
