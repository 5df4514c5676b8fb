#pragma once
#include "game/monetisation/currencyshop/data/BankId.h"
#include "runtime/object/SceneObject.h"

namespace Model {
enum class CurrencyType : int;
}
class Image;
class Sprite;
class Text;
class UIButton;

// One offer of the currency shop. It finds what it sells once, and is drawn anew each time the shop opens.
class DonationPanelContentItem : public Component {
 public:
  BankId itemId = BankId::None;
  Ref<UIButton> itemButton;
  // These may be missing. Texts and picture stay hidden until they are set.
  Ref<UIButton> infoButton;
  Ref<Text> itemTitleText, itemDescriptionText, itemCountText;
  Ref<Image> itemImage;
  FIELDS(DonationPanelContentItem, Component, itemId, itemButton, infoButton, itemTitleText, itemDescriptionText,
         itemCountText, itemImage)

  void Prepare();
  // Derived classes that override these call them first.
  virtual bool CanShow();
  virtual void ShowItem() { Prepare(); }  // also when it can't be shown
  virtual void HideItem() {}

  void OnCreated() override { Prepare(); }

 protected:
  virtual void OnItemButtonClicked() = 0;
  virtual void OnPrepare();
  virtual void OnInfoButtonClicked() {}

  void SetTitle(const std::string& title) { Write(itemTitleText, title); }
  void SetDescription(const std::string& description) { Write(itemDescriptionText, description); }
  void SetCount(const std::string& count) { Write(itemCountText, count); }
  void SetImage(Ref<Sprite> icon);

  // A frozen counter does not show a grant before the reward window has counted it up, and released it.
  static void SetRefreshState(Model::CurrencyType type, bool state);
  static void PresentReward(Model::CurrencyType type, int amount);

  // For cells whose button rests while the store is at work.
  void FollowStore();
  void LeaveStore();
  virtual bool IsPurchasable() const { return true; }
  void RestoreButton();

 private:
  static void Write(Ref<Text> label, const std::string& text);
  void OnPurchaseStarted();
  void OnPurchaseFailed(std::string /*productId*/) { RestoreButton(); }

  bool isPrepare = false;
};
