#pragma once
#include "game/monetisation/promo/panel/PromotedGame.h"
#include "runtime/object/Component.h"

class Canvas;

namespace View::PromoModule {
// Another way to fill the carousel, which also shows and hides its panel. It goes to sleep when it starts.
class PromoModule : public Component {
 public:
  static inline Ref<PromoModule> instance;
  static inline bool PromoModuleClosed = false;

  bool generatePromoInstance = false;  // it stays for the whole run
  std::string sceneToShowPromo;        // empty: all
  std::string urlToJsonData;
  Ref<SceneObject> promoModuleBlock;  // shown and hidden where there is no canvas
  FIELDS(PromoModule, Component, generatePromoInstance, sceneToShowPromo, urlToJsonData, promoModuleBlock)

  static void PromoItemPressed(const std::string& packageName);
  static void DisablePromoItemPressed(const std::string& packageName);
  void PromoModuleCloseButtonPressed();
  OPERATIONS(Component, PromoModuleCloseButtonPressed)

  Routine GetJsonData(bool forceRedownload);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Show(bool shown);
  void DeactivatePromoModule();
  void OnNoAdsBought();
  void PromoCountChanged();
  void CheckCurrentScene(const std::string& scene);
  void ReadJsonDataFromfile();
  void ProcessJsonData(const std::string& json);
  void Load(const PromotedGame& game);

  static inline std::optional<PromoDocument> loadedData;
  Ref<Canvas> cachedCanvas;
  int serverConnectionAttempts = 0;
};
}  // namespace View::PromoModule
