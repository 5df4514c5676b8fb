#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Component.h"

class Button;
class Image;
class Sprite;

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
