#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/content/Asset.h"

class Button;
class Sprite;
class Text;

namespace Logic::Global::GameEvents {
// What the event promises to players of one stretch of the campaign.
class GameEventPromoItemsModel : public Asset {
 public:
  std::vector<int> levelsRange{0, 0};  // of the last opened level, both included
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
}  // namespace Logic::Global::GameEvents
