#pragma once
#include "game/modes/tankworld/levels/controls/TankMode_SkillControlItem.h"
#include "runtime/canvas/controls/Button.h"

// The tank's skill buttons. While one skill acts or recharges, all are locked.
class TankMode_SkillUIControl : public Component {
 public:
  using Item = TankMode_SkillControlItem;

  std::vector<Ref<Item>> items;  // by the slots of the garage
  FIELDS(TankMode_SkillUIControl, Component, items)

  void Initialize(const std::vector<Item::Skill>& skills, const Item::Click& onClick) {
    for (size_t i = 0; i < skills.size(); i++) {
      if (skills[i])
        items.at(i)->SetState(skills[i], onClick, [this](bool state) { OnSkillStateChanged(state); });
      else
        items.at(i)->DisableItem();
    }
  }

  void OnSkillStateChanged(bool state) {
    for (const Ref<Item>& item : items) item->SetItemInteractable(!state);
  }

  bool IsLocked() const { return !items.front()->itemButton->interactable; }

  void OnGameEnd() {
    OnSkillStateChanged(true);
    for (const Ref<Item>& item : items) item->Deactivate();
  }
};
