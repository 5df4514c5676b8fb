/*
 * Keeps the event's menu button switched off and answers a press with the reason the event can't
 * be entered. Enabling it checks the bundle and then disables the button, and both steps write the
 * static visibility flag of the event's interactive menu objects. It also listens for a loaded
 * save while enabled, and takes down the tutorial's finger when one arrives or the tutorial click
 * is done.
 */
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/tankworld/models/framework/GameEventMenuInteractiveObject.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Component.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global::GameEvents {
// The menu's way into the event. The event is over, so it hides as soon as it comes.
class UIEnterInModeButton : public Component {
 public:
  Ref<Button> button;
  FIELDS(UIEnterInModeButton, Component, button)

  void OnButtonPressed();
  void OnButtonClickEventTutorialClickDone();
  OPERATIONS(Component, OnButtonClickEventTutorialClickDone)

  void CheckBundleDownloaded();
  void CheckEventEnable() { DisableButton(); }
  void DisableButton();
  void OnSaveGameLoaded();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
};

void UIEnterInModeButton::OnCreated() { button->clicked.Add(this, &UIEnterInModeButton::OnButtonPressed); }

void UIEnterInModeButton::OnEnabled() {
  // The order matters: this may set the visibility flag to true, and the next call has the last
  // word.
  CheckBundleDownloaded();
  CheckEventEnable();
  EventManager::savegameLoaded.Add(this, &UIEnterInModeButton::OnSaveGameLoaded);
}

void UIEnterInModeButton::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UIEnterInModeButton::OnSaveGameLoaded);
}

void UIEnterInModeButton::CheckBundleDownloaded() {
  if (!AssetBundleManager::Instance().IsAnyEpisodeInBundle(MapIslandContainer::Instance().event))
    return DisableButton();
  GameEventMenuInteractiveObject::IsVisible = true;
}

void UIEnterInModeButton::DisableButton() {
  // The flag is static, so it holds for the whole menu and not just this button.
  GameEventMenuInteractiveObject::IsVisible = false;
  button->interactable = false;
  // Only the children are hidden. The button's own object stays active, so it is made
  // non-interactable as well.
  for (int i = 0; i < button->transform.ChildCount(); i++) button->transform.Child(i)->object.SetActive(false);
}

void UIEnterInModeButton::OnSaveGameLoaded() { TutorialManager::Instance().HideFinger(); }

void UIEnterInModeButton::OnButtonPressed() {
  auto text = &LocalizationManager::GetTextByKey;
  int unlockLevel = GameEventsManager::MainModel()->unlockLevel;
  // The unlock level itself is enough: if it is 5, a player at 4 gets this message and one at 5
  // goes on to the next test. The level is tested first, so a player below it isn't told that the
  // event is completed.
  if (DataManager::instance->LastOpenedLevel < unlockLevel)
    Helper::ShowInfoWindow(text("NotAccessIntoEvent_Tittle"),
                           Format("{0} {1} {2}", text("UnlockedAfter"), unlockLevel, text("AfterDay")), {});
  else if (GameEventsManager::IsEventCompleted())
    Helper::ShowInfoWindow(text("EventIsCompleted_Tittle"), text("EventisCompleted_Desc"), {});
}

void UIEnterInModeButton::OnButtonClickEventTutorialClickDone() {
  constexpr const char* key = "MainMenuEventClicked";
  // The tutorial step counts once per save. The key is written before the tutorial is told, so a
  // repeated click ends here.
  if (Saved::Has(key)) return;
  Saved::SetInt(key, 1);
  TutorialManager::Instance().HideFinger();
  TutorialManager::Instance().TutorialClicked(TutorialManager::ShopTutorialState::MAIN_MENU_EVENT, key);
}
}  // namespace Logic::Global::GameEvents
