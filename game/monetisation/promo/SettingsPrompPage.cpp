#include "game/monetisation/promo/SettingsPrompPage.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/platform/Device.h"

void SettingsPromoItem::OnCreated() {
  button->clicked.Add(Ref(this), [this] { Device::OpenAddress(url); });
}

void SettingsPromoItem::Present(const PromoProductData& product) {
  image->sprite = product.image;
  url = product.url;
}

void SettingsPrompPage::OnEnabled() {
  for (Ref<Transform> old : presentersHolder->Children()) Destroy(Ref<SceneObject>(old->object));
  for (const Ref<PromoProductData>& product : promoItems) Copy(presenterTemplate, presentersHolder)->Present(*product);
}
