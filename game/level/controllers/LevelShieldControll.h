#pragma once
#include "runtime/object/SceneObject.h"

class LevelScene_ShieldControlSlot;
class WeaponController;
enum class ShieldType : int;
namespace Logic::Shield {
class ShieldBase;
}

namespace Logic::Global {

// Gives the player's weapon its shield, and raises and lowers that for the display's button.
class LevelShieldControll : public Component {
 public:
  std::vector<Ref<LevelScene_ShieldControlSlot>> shieldSlots;
  FIELDS(LevelShieldControll, Component, shieldSlots)

  virtual void PrepareShields(Ref<WeaponController> currentPlayer);
  void ActivatePlayerShield();
  void DeactivatePlayerShield();
  // For a shield that has lowered itself.
  void RechargeNonActiveSkill(float time);
  // Until the next one is prepared.
  void DeactivateAtDeath();
  void PreviewShield(Ref<WeaponController> currentPlayer, ShieldType type);
  void CancelPreviewShield();

  Ref<Shield::ShieldBase> GetCurrentPlayerShield() const { return currentPlayerShield; }
  bool IsCanActivateShield() const { return canActivateShield; }
  Ref<LevelScene_ShieldControlSlot> Slot() const { return shieldSlots.empty() ? nullptr : shieldSlots.front(); }

 protected:
  Ref<Shield::ShieldBase> Mount(WeaponController& player, Ref<SceneObject> prefab, ShieldType type);

  Ref<Shield::ShieldBase> currentPlayerShield, previewShield;
  bool canActivateShield = false;
  bool isOwnerGone = false;

 private:
  bool PrepareBonusLevelShield(WeaponController& player);
  bool PrepareSelectedShield(WeaponController& player);
  bool Equip(WeaponController& player, Ref<SceneObject> prefab, ShieldType type, int index, int upgrade);
};

}  // namespace Logic::Global
