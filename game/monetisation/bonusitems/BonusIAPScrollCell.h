#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/canvas/controls/RecyclingList.h"

class Animator;
class Button;
class Image;
class Sprite;
class Text;

namespace View {
// What a cell shows of an item that was won.
struct BonusIAPScrollData {
  Ref<Sprite> ItemSprite;
  PurchaseType ItemPurchaseType = PurchaseType::NONE;
  std::string ItemDescription;  // the key of its name
};

struct BonusIAPItemContext {
  int SelectedIndex = -1;
  std::function<void(PurchaseType)> OnCellClicked;
};

// One item in the row of those that were won. A clip places it: the clip's time is its position in the view.
class BonusIAPScrollCell : public RecycledCell<BonusIAPScrollData, BonusIAPItemContext> {
 public:
  Ref<Animator> itemAnimator;
  Ref<Text> itemTitle;
  Ref<Image> itemImage;
  Ref<Button> itemButton;
  FIELDS(BonusIAPScrollCell, Component, itemAnimator, itemTitle, itemImage, itemButton)

  void UpdateContent(std::shared_ptr<BonusIAPScrollData> data) override;
  void UpdatePosition(float position) override;

  void OnCreated() override;
  void OnEnabled() override { UpdatePosition(currentPosition); }

 private:
  void OnClicked() { context->OnCellClicked(cachedData->ItemPurchaseType); }

  std::shared_ptr<BonusIAPScrollData> cachedData;
  float currentPosition = 0;
};
}  // namespace View
