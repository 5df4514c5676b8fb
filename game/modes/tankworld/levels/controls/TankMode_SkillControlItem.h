#pragma once
#include <memory>

#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Button;
class Image;
class Text;
namespace GameModes::TankMode::Scripts::Player::Data::Model {
class TankSkill;
}

// The button of one skill: its icon, its charges, and a fill that runs down while it acts and up while it recharges.
class TankMode_SkillControlItem : public Component {
 public:
  using Skill = std::shared_ptr<GameModes::TankMode::Scripts::Player::Data::Model::TankSkill>;
  using Click = std::function<bool(int slotIndex)>;  // whether the skill has started

  int slotIndex = 0;
  Ref<SceneObject> itemHolder;  // all that is seen of it
  Ref<Button> itemButton;
  Ref<Image> itemIcon, itemProgress;
  Ref<Text> itemCount;
  FIELDS(TankMode_SkillControlItem, Component, slotIndex, itemHolder, itemButton, itemIcon, itemProgress, itemCount)

  // The last function hears true when the skill starts, and false when it has recharged.
  void SetState(Skill newSkill, Click click, std::function<void(bool)> onStateChange);
  void DisableItem() { itemHolder->SetActive(false); }
  void SetItemInteractable(bool interactable);
  void UpdateSkillCount();
  void Deactivate();

  void OnCreated() override;
  void OnDestroyed() override { uiSequence.Kill(); }

 private:
  void OnItemButtonClicked();
  void OnRecharged();

  float activeDuration = 1, rechargeDuration = 1;
  std::function<void(bool)> onSkillStateChange;
  Click onClick;
  Skill skill;
  Tween uiSequence;
};
