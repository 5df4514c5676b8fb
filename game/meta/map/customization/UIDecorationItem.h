#pragma once
#include "runtime/object/SceneObject.h"

enum class DecorationTheme : int;

namespace Logic::Additional::AssetBundles {
class BundleLoadingInfo;
}
namespace UI::Additional {
class UIInfoPopup;
}
namespace UI::Customization {
class ISelectionChangeListener;
}
namespace View {
class TogglableImage;
}

class DecorationData;
class DecorationModule;
class DecorationThemeData;
class Image;
class Text;
class UIButton;
class UIDecoration;
class UIPriceButton;

// A cell of the list of decorations: a theme, or an item of one.
class UIDecorationItem : public Component {
 public:
  Ref<UIButton> itemButton, equipButton;
  Ref<Text> itemTitle;
  Ref<Image> itemImage;
  Ref<View::TogglableImage> selectToggle;
  Ref<UIPriceButton> purchaseButton;
  Ref<SceneObject> lockImage, checkImage;
  Ref<UI::Additional::UIInfoPopup> infoPopup;
  Ref<Logic::Additional::AssetBundles::BundleLoadingInfo> bundleLoadingInfo;
  FIELDS(UIDecorationItem, Component, itemButton, equipButton, itemTitle, itemImage, selectToggle, purchaseButton,
         lockImage, checkImage, infoPopup, bundleLoadingInfo)

  DecorationTheme Theme() const;
  int ItemIndex() const { return itemIndex; }
  bool IsLocked() const { return isLocked; }

  void SetData(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme);
  void SetData(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme, Ref<DecorationData> data);
  void SetParent(Ref<UIDecoration> panel) { uiDecoration = panel; }
  void SetIndexation(Ref<UI::Customization::ISelectionChangeListener> newListener, int index);
  void TryEquipItem();
  void SetHighlightState(bool state);

  void OnItemButtonClicked();
  void OnPurchaseButtonClicked();
  void OnEquipButtonClicked();

  void OnCreated() override;

 private:
  void Reset(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme, Ref<DecorationData> data);
  bool OwnsItem() const;
  bool WaitsForPass() const;
  bool CheckThemeLockState();
  void ShowThemeState();
  void ShowItemState();
  void Show(bool isForSale, int price, bool isTicked);
  void ChooseItem();
  void SetPreviewState();

  Ref<UIDecoration> uiDecoration;
  Ref<UI::Customization::ISelectionChangeListener> listener;
  Ref<DecorationModule> module;
  Ref<DecorationThemeData> themeData;
  Ref<DecorationData> itemData;  // none in a theme's cell
  int itemIndex = 0;
  bool isLocked = false, isSelected = false, isEventTheme = false;
  bool isMarked = false;  // to be placed when the player confirms
};
