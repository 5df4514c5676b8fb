#pragma once
#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/Component.h"

struct PromotedGame;

namespace Promo {
// Fills the carousel with the maker's other games, from a document that it downloads every other day.
class PromoModule : public Component {
 public:
  static inline Ref<PromoModule> instance;
  static inline bool logShowed = false;  // a document has been gone through

  Ref<SceneObject> PromoCanvas;
  std::string UrlJson;
  FIELDS(PromoModule, Component, PromoCanvas, UrlJson)

  static void PressPromo(const std::string& packageName);
  void ClosePromo();
  void Activate_PromoCanvas(bool state);
  void LoadSprite(const std::string& path, const std::string& packageName, const std::string& nameGame);
  OPERATIONS(Component, ClosePromo, Activate_PromoCanvas)

  void OnCreated() override;

 private:
  Routine ConnectToDataBase(bool permit);
  void ReadJson();
  void Processjson(const std::string& json);
  static bool NeedsPicture(const PromotedGame& game);

  TimeSpan timeLeft;  // until the document is due
  int countConectionToServer = 0;
};
}  // namespace Promo
