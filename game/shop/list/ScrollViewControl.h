#pragma once
#include "game/shop/list/ItemData.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class ShopManager;
class Text;
namespace Shop {
class ScrollView;
}

// Stands between the shop and its list. The shop counts hidden goods, the list doesn't. Above the list it writes the
// name of the selected good, or why that is locked.
class ScrollViewControl : public Component {
 public:
  Ref<Shop::ScrollView> scrollView;
  Ref<Text> selectedItemInfo;
  std::vector<Ref<SceneObject>> selectionSigns;  // an empty list goes without them
  Color targetPulsationColor{1, 0, 0, 1};
  float targetPulsationSize = 1.2f;
  float pulsationDuration = 0.5f;
  FIELDS(ScrollViewControl, Component, scrollView, selectedItemInfo, selectionSigns, targetPulsationColor,
         targetPulsationSize, pulsationDuration)

  void Initialize(Ref<ShopManager> manager);

  // These take the shop's positions.
  void SetNewData(ShopPanelDataType currentType, const ShopDataList& data, const AdditionalShopData& additional);
  int GetItemToSelect(int selectIndex) const { return std::max(Find(selectIndex), 0); }
  void SelectItem(int newIndex);
  void ItemUpdated(int index, ShopDataPtr data, const AdditionalShopData& additionalData, bool forceUpdate);
  void RefreshAllData(const ShopDataList& data, const AdditionalShopData& additional);
  void ItemUpgraded(int index);

  // These take places in the list.
  void OnSelectionChanged(int index);
  void OnSelectionNotChanged(int index);
  void OnDragStarted();

 private:
  int Find(int position) const;  // its place in the list, or -1
  bool IsListCurrent(int index) const;
  void SetSelectedText(int index);
  const char* MissingPurchase(const ShopData& good) const;
  void SetTextInternal(const std::string& newText, bool isAlreadyLocalized);
  Tween FadeTextOut();
  void OnSelectedClick();
  void ForceStopSelectedClick();
  void InnerClickPerformed();
  Routine FlipTabs();

  Ref<ShopManager> shopManager;
  std::vector<std::shared_ptr<Shop::ItemData>> loadedItems;
  Tween changeTextTween, changeColorTween, changeSizeTween;
  RoutineHandle innerClickWait;
  Color initialColor;
  float initialSize = 1;
  bool currentSelectIsBlocked = false;
};
