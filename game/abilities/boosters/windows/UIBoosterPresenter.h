/*
 * Declares a tile that holds its own copy of a booster along with its selection. The owner calls
 * Present first, and again after the stock changes, and reads IsSelected and Booster when it needs
 * the choice.
 */
#pragma once
#include "game/abilities/boosters/catalogue/BoosterData.h"

class Button;
class Image;
class Text;

namespace Logic::Boosters::UI {

// The tile of one booster: grey until it is selected.
class UIBoosterPresenter : public Component {
 public:
  using Action = std::function<void()>;

  Ref<Button> selectButton, buyButton, infoButton;
  Ref<Transform> buyButtonPotition;
  Ref<Image> icon, counterImage;
  Ref<Text> counterLabel;
  Ref<SceneObject> plusLabel, selectedOverlay;
  Ref<Sprite> counterIconDefault, counterIconSelected;
  FIELDS(UIBoosterPresenter, Component, selectButton, buyButton, infoButton, buyButtonPotition, icon, counterImage,
         counterLabel, plusLabel, selectedOverlay, counterIconDefault, counterIconSelected)

  bool IsSelected = false;  // shows with the next Present

  // Refers to the tile's own copy, which the next Present overwrites; copy it to keep the old
  // value.
  const BoosterData& Booster() const { return booster; }
  Vector3 BuyButtonPosition() const { return buyButtonPotition->Position(); }
  void Present(const BoosterData& data, int count, Action onBuyRequested, Action onShowInfo, Action onCantSelect,
               Action onSelectionClick);

 private:
  void Refresh(int count);
  void Rewire(Button& button, Action action);

  BoosterData booster;
};

}  // namespace Logic::Boosters::UI
