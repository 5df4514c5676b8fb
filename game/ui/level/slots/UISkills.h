#pragma once
#include <array>

#include "game/ui/framework/widgets/UIBase.h"

class BonusLevelData;
class Image;
enum class PurchaseType : int;
enum class SkillType : int;
namespace Logic::Global {
class LevelSkillManager;
}

namespace UICanvas::Window {

// The two skill buttons with their charges. One skill acts at a time: its bar drains while it lasts and fills while
// both recharge. A bonus level brings skills of its own, which cost the player nothing.
class UISkills : public UIBase {
 public:
  Ref<Logic::Global::LevelSkillManager> levelSkillManager;
  std::vector<Ref<Image>> skillBtns;  // by slot; a text below each shows its charges
  std::vector<Ref<Image>> progressBarRecharges;
  Ref<SceneObject> skillSlot;  // the whole panel
  FIELDS(UISkills, UIBase, levelSkillManager, skillBtns, progressBarRecharges, skillSlot)

  bool isSkillEnabled = false;
  bool isRecharged = false, isSkillActive = false;  // from a skill's start to the end of the recharge

  bool IsHaveSkill() const { return isHaveSkill; }
  void RefreshEquippedSkills();
  // The skill was ended early: its recharge begins.
  void SkipSkillActiveTime() { isSkipActiveTime = true; }

  void OnButtonClickSkillActive(int slotIndex);
  void OnButtonClickSkillSlot() { isSkillEnabled = true; }
  OPERATIONS(UIBase, OnButtonClickSkillActive, OnButtonClickSkillSlot)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void SetUpBonusSkills();
  void SetUpButton(int slot, SkillType type);
  int ChargesLeft(int slot) const;
  void ShowCharges(int slot);
  void OnPrizeBought(PurchaseType product);
  bool CanStart(int slot) const;
  float Duration(int slot) const;
  void SpendCharge(int slot);
  Routine RunTimer(float duration, int slot);
  void ResetTimer();
  void FreeButtons();
  bool IsUsedUp(int slot) const;

  bool isHaveSkill = false, isSkipActiveTime = false;
  std::array<int, 2> skillCount{};  // in a bonus level
  Ref<BonusLevelData> loadedBonusData;
  RoutineHandle cooldowner;
};

}  // namespace UICanvas::Window
