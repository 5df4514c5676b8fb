/*
 * Shows a congratulation window when a product has been received, as long as the component is
 * enabled. OnEnabled subscribes Handler and OnDisabled removes it, so the two must name the same
 * event and method. The text is the same for each product.
 */
#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/windows/UIInfoWindow.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/object/Component.h"

// Congratulates the player on what he has just bought. Jewels have a window of their own.
class IapProductReceivedMessage : public Component {
  FIELDS(IapProductReceivedMessage, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Handler(std::string iapId, bool isAutoReturn);
};

void IapProductReceivedMessage::OnEnabled() {
  EventManager::IapProductReceived.Add(this, &IapProductReceivedMessage::Handler);
}

void IapProductReceivedMessage::OnDisabled() {
  EventManager::IapProductReceived.Remove(this, &IapProductReceivedMessage::Handler);
}

void IapProductReceivedMessage::Handler(std::string iapId, bool isAutoReturn) {
  using Store = IAPStoreManager;
  const std::string jewelPacks[] = {
      Store::PRODUCT_jewel_1, Store::PRODUCT_jewel_2, Store::PRODUCT_jewel_3,          Store::PRODUCT_jewel_4,
      Store::PRODUCT_jewel_5, Store::PRODUCT_jewel_6, Store::PRODUCT_jewel_3_discount, Store::PRODUCT_jewel_5_discount};
  // A receipt flagged isAutoReturn shows nothing. Jewel packs are matched by their exact ID, so a
  // new pack has to join the list above, or this window appears for it too.
  if (isAutoReturn || std::ranges::count(jewelPacks, iapId)) return;
  WindowManager::CreateWindowImmediate(WindowHandler::InfoIAP, [](auto& window) {
    window.SetHeaderText(LocalizationManager::GetTextByKey("Congratulations_1"));
    window.SetText(LocalizationManager::GetTextByKey("Purchase_congratulation_desc"));
  });
}
