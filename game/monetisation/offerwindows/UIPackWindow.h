#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/monetisation/offerwindows/AOfferWindow.h"

class DynamicPurchaseValue;
class Image;
class Sprite;
class Text;
namespace Model {
class SupporterPackData;
}

namespace UICanvas::Window {

class UIPackItem;

// How the window looks for one pack.
struct PackWindowView {
  ::PurchaseType PurchaseType = ::PurchaseType::NONE;
  Ref<Sprite> PackTittleBack, PackWindowBack, PackItemBack;
  Ref<SceneObject> PackPreview;
  RECORD(PurchaseType, PackTittleBack, PackWindowBack, PackItemBack, PackPreview)
};

// What one supporter pack holds, and its price.
class UIPackWindow : public AOfferWindow {
 public:
  Ref<Text> supporterPackName, discountPercentText;
  Ref<DynamicPurchaseValue> oldCost, newCost;
  std::vector<Ref<UIPackItem>> listOfProposals;
  std::vector<PackWindowView> views;
  Ref<Image> title, background;
  Ref<Transform> previewPosition;
  FIELDS(UIPackWindow, AOfferWindow, supporterPackName, discountPercentText, oldCost, newCost, listOfProposals, views,
         title, background, previewPosition)

  // In a fight the player is asked before he buys, unless the window was forced on him.
  void Initialize(PurchaseType type, bool forced);
  void OnButtonClickBuyPack();
  OPERATIONS(AWindowBase, OnButtonClickBuyPack)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Dress(const PackWindowView& view);
  void FillCells(Ref<Sprite> cellBack);
  void OnItemStateChanged();

  Ref<Model::SupporterPackData> currentPack;
  bool forcedShow = false;
};

}  // namespace UICanvas::Window
