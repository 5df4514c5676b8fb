/*
 * Fills the event's announcement window and closes it again. Enabling the window reports that the
 * promo is shown, hides the play button, and sets icons and texts before the base class runs its
 * own enabling. The icons depend on the last opened level, while the texts are the same for every
 * player. The close button and the back action share one closing method.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Asset.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global::GameEvents {
// What the event promises to players of one stretch of the campaign.
class GameEventPromoItemsModel : public Asset {
 public:
  std::vector<int> levelsRange{0, 0};  // of the last opened level, both included
  // Entry i goes to the window's item i, so a list shorter than the window's items makes at()
  // throw.
  std::vector<Ref<Sprite>> itemsIconSprite;
  FIELDS(GameEventPromoItemsModel, Asset, levelsRange, itemsIconSprite)
};

class UIPromoItem : public Component {
 public:
  Ref<Image> icon;
  FIELDS(UIPromoItem, Component, icon)
};

// Announces the event, and shows what can be won in it.
class UIPromoWindow : public AAutoOpenWindow {
 public:
  Ref<SceneObject> particle;
  Ref<Button> btnPlay;
  Ref<Text> txtFirst, txtSecond;
  std::vector<Ref<UIPromoItem>> items;
  std::vector<Ref<GameEventPromoItemsModel>> itemsModel;
  FIELDS(UIPromoWindow, AAutoOpenWindow, particle, btnPlay, txtFirst, txtSecond, items, itemsModel)

  void FillItemsContent();
  void FillTextContent();
  void OnClickButtonClose();
  void OnClickButtonPlay() {}
  OPERATIONS(AAutoOpenWindow, OnClickButtonClose, OnClickButtonPlay)

  void OnEnabled() override;

 protected:
  void InternalBack() override { OnClickButtonClose(); }
};

void UIPromoWindow::OnEnabled() {
  EventManager::TriggerEvent(GameEventType::ON_GAME_EVENT_PROMO_SHOWED);
  btnPlay->object.SetActive(false);
  FillItemsContent();
  FillTextContent();
  AAutoOpenWindow::OnEnabled();
}

void UIPromoWindow::FillItemsContent() {
  int day = DataManager::instance->LastOpenedLevel;
  // The first model that matches wins, so the order of itemsModel decides between overlapping
  // ranges. With {5, 12}, levels 5 and 12 match and 13 does not.
  auto model = std::ranges::find_if(
      itemsModel, [day](const auto& each) { return each->levelsRange.at(0) <= day && day <= each->levelsRange.at(1); });
  // Without a matching model the items keep the sprites they already have.
  if (model == itemsModel.end()) return;
  for (size_t i = 0; i < items.size(); i++) items[i]->icon->sprite = (*model)->itemsIconSprite.at(i);
}

void UIPromoWindow::FillTextContent() {
  txtFirst->text = LocalizationManager::GetTextByKey("ChristmasPromo_EventNotActive_First");
  txtSecond->text = LocalizationManager::GetTextByKey("ChristmasPromo_EventNotActive_Second");
}

void UIPromoWindow::OnClickButtonClose() {
  // A close during the opening is dropped whole, so neither the sound nor the closing event is
  // sent for it.
  if (IsWindowOpening()) return;
  SoundsManager::PlaySound("Click");
  HideWindow(false);
  particle->SetActive(false);
  EventManager::TriggerEvent(GameEventType::ON_CHRISTMAS_PROMO_CLOSED);
}
}  // namespace Logic::Global::GameEvents
