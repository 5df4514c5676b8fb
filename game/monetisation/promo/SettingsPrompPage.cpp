/*
 * Lists other games on a settings page, one copied entry for each product in promoItems. Enabling
 * the page rebuilds the entries: the old ones are destroyed, the template is copied below the
 * holder, and Present gives each copy its picture and address. A click on an entry opens that
 * address on the device.
 */
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/content/Asset.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/Component.h"
#include "runtime/platform/Device.h"

// One of the maker's games that ships with this one: its picture and its page.
class PromoProductData : public Asset {
 public:
  Ref<Sprite> image;
  std::string url;
  FIELDS(PromoProductData, Asset, image, url)
};

class SettingsPromoItem : public Component {
 public:
  Ref<Button> button;
  Ref<Image> image;
  FIELDS(SettingsPromoItem, Component, button, image)

  void Present(const PromoProductData& product);
  void OnCreated() override;

 private:
  std::string url;
};

// The page of the settings that lists them.
class SettingsPrompPage : public Component {
 public:
  std::vector<Ref<PromoProductData>> promoItems;
  Ref<SettingsPromoItem> presenterTemplate;
  Ref<Transform> presentersHolder;
  FIELDS(SettingsPrompPage, Component, promoItems, presenterTemplate, presentersHolder)

  void OnEnabled() override;
};

void SettingsPromoItem::OnCreated() {
  // The address is read at the click, not here, so Present may set it after the button is
  // connected.
  button->clicked.Add(Ref(this), [this] { Device::OpenAddress(url); });
}

void SettingsPromoItem::Present(const PromoProductData& product) {
  image->sprite = product.image;
  url = product.url;
}

void SettingsPrompPage::OnEnabled() {
  if (promoItems.empty()) return object.SetActive(false);
  // Clearing comes first; otherwise each reopening would add the whole list again.
  for (Ref<Transform> old : presentersHolder->Children()) Destroy(Ref<SceneObject>(old->object));
  for (const Ref<PromoProductData>& product : promoItems) Copy(presenterTemplate, presentersHolder)->Present(*product);
}
