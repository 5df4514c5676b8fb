#pragma once
#include "game/shop/items/ShopData.h"
#include "runtime/object/Component.h"

enum class ShopPanelDataType : int;
class Button;
class RectTransform;
class ShopManager;
class Text;

// One of the buttons under the shop's list. It decides whether it suits the selected good, and what it says.
class ShopButtonControl : public Component {
 public:
  INNER_ENUM(ButtonType, BUY = 0, UPGRADE = 1, EQUIP = 2, BUY_IAP = 3, LOCKED_INFO = 4, TEST_DRIVE = 5)

  ButtonType buttonType = ButtonType::BUY;
  Ref<RectTransform> buttonRect;
  Ref<Button> relatedButton;
  Ref<Text> buttonCaption;
  Ref<Text> costText;  // or the action, when there is no caption
  Ref<Text> blockedText;
  std::vector<Ref<SceneObject>> buttonStates;            // blocked, active; or one for both
  Vector2 stackAndUpgradeSize, stackAndUpgradePosition;  // beside a buy button that stays
  FIELDS(ShopButtonControl, Component, buttonType, buttonRect, relatedButton, buttonCaption, costText, blockedText,
         buttonStates, stackAndUpgradeSize, stackAndUpgradePosition)

  void Initialize(Ref<ShopManager> manager);
  void CheckButton(int newIndex);
  void UnblockButton(const std::string& caption, const std::string& cost);
  void BlockButton(const std::string& caption, const std::string& reason);
  void OnDragStarted();

 private:
  // Each shows the button, or answers false.
  bool Offer(const ShopData& good, int index);
  bool OfferPurchase(const ShopData& good);
  bool OfferUpgrade(const ShopData& good);
  bool OfferEquipping(const ShopData& good, int index);
  bool OfferProduct(const ShopData& good);
  bool TellLockedPrice(const ShopData& good);
  bool OfferTestDrive(const ShopData& good, int index);

  bool CanEquip(const ShopData& good, int index) const;
  bool HasRoomInStack(const ShopData& good, bool isEquipped) const;
  ShopPanelDataType ShownKind() const;
  bool IsStackable() const;
  bool IsParentBought() const;
  std::string BuyCaption() const;
  void Show(bool isActive, const std::string& caption);

  Ref<ShopManager> shopManager;
  Vector2 defaultSize, defaultPosition;
};
