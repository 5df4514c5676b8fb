#pragma once
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "runtime/object/SceneObject.h"

enum class ProjectileType : int;
class Image;
class Text;
namespace Logic::Global {
class LevelProjectileControll;
}

// One of the three buttons that choose what the weapon shoots: its projectile, how many are left and what one more
// costs. It only shows; the level's projectile control decides.
class LevelScene_ProjectileControlSlot : public Component {
 public:
  Ref<Image> slotProjectileImage;
  Ref<Image> slotRechargeImage;  // marks the selected slot, and fills while that reloads
  Ref<Text> slotProjectileCount, slotProjectileCost;
  int slotIndex = 0;  // 0 holds the weapon's own projectile
  Ref<SceneObject> emptyMark;
  FIELDS(LevelScene_ProjectileControlSlot, Component, slotProjectileImage, slotRechargeImage, slotProjectileCount,
         slotProjectileCost, slotIndex, emptyMark)

  bool SlotSetted() const { return slotSetted; }
  void SetSlotSetted(bool value) { slotSetted = value; }

  void InitSlot(Ref<Logic::Global::LevelProjectileControll> logic);
  void ClearSlot();
  void ResetSlot() { ClearSlot(); }
  virtual void ChangeProjectileInSlot(ProjectileType type, float newRechargeTime);
  void SetRechargeTime(float time) { rechargeTime = time; }
  void ResetProjectileCount();
  virtual void SetCountOrValue(int count, int value);
  void SetSelection(bool value);
  virtual void UseProjectile();

  // Selects it, or buys one more when it is selected. While the select panel is open it empties the slot.
  void SlotClicked();
  OPERATIONS(Component, SlotClicked)

  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  Routine RechargeSlot();

  Ref<Logic::Global::LevelProjectileControll> projectileLogic;
  bool slotSetted = false, isSelected = false;
  float rechargeTime = 0;
  ProjectileType inSlotType{};  // a stone, which in a bought slot stands for nothing

 private:
  int CountLeft() const;
  void OnPackBought(std::string product);
  void Unequip();
  void Select();
  void BuyOne();

  RoutineHandle recharge;
  TapRest sale;
};
