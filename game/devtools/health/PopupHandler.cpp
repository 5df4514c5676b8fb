/*
 * Makes a number rise where health has changed by more than a threshold since the last update.
 * WatchAnew records the health of tower blocks and enemy parts; the next UpdateDebug compares
 * these records with the present health, shows the popups and records anew. The popup texts are
 * made once and go round in a ring.
 */
#include <deque>

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/damage/IHasHealth.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/health/HealthHandler.h"
#include "game/devtools/health/IDebugHandler.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

namespace DebugMode {

// Lets a number rise from whatever has lost or gained more than a little health.
class PopupHandler : public Component, public IDebugHandler {
 public:
  struct DetectHealthVariables {
    explicit DetectHealthVariables(Ref<IHasHealth> watched) : objWithHealth(watched) { ResetChangeEvent(); }
    bool IsChanged() const { return GetDifference() != 0; }
    // Negative for a loss: 100 when recorded and 75 now gives -25. A null object gives 0, so
    // UpdateDebug passes over it without asking for its scene object.
    float GetDifference() const { return objWithHealth ? objWithHealth->GetHealth() - lastHealth : 0; }
    void ResetChangeEvent() {
      if (objWithHealth) lastHealth = objWithHealth->GetHealth();
    }
    Ref<SceneObject> GetSceneObject() const { return objWithHealth ? objWithHealth->GetSceneObject() : nullptr; }

    Ref<IHasHealth> objWithHealth;
    float lastHealth = 0;
  };
  // A popup rises for one second; if more than 40 start in that time, the oldest texts are taken
  // over while still rising.
  static constexpr int PoolSize = 40;

  Color defaultPopupColor{0, 1, 0, 1};
  // The change must exceed this: with 10, a loss of 10 shows nothing and a loss of 11 does.
  int damageThreshold = 10;
  bool isEnabledTowerPopups = true, isEnabledEnemiesPopups = true, isOnlyCriticalPart = false;
  FIELDS(PopupHandler, Component, defaultPopupColor, damageThreshold, isEnabledTowerPopups, isEnabledEnemiesPopups,
         isOnlyCriticalPart)

  void OnlyCriticalPartsStatus(bool status) { isOnlyCriticalPart = status; }
  void InitializePopupMessages();
  Ref<Text> GetPopupMessage();  // the one used longest ago
  void ShowPopup(const std::string& text, Vector3 position);

  void Initialize(Ref<HealthHandler> main) override;
  void EnableDebug() override;
  void DisableDebug() override { isEnablePopup = false; }
  void UpdateDebug() override;

 private:
  void WatchAnew();

  Ref<HealthHandler> mainHandler;
  std::deque<Ref<Text>> txtPopupMessages;
  std::vector<DetectHealthVariables> detectVariables;
  bool isEnablePopup = false;
};

void PopupHandler::InitializePopupMessages() {
  while (std::ssize(txtPopupMessages) < PoolSize) txtPopupMessages.push_back(mainHandler->MakeText(defaultPopupColor));
}

Ref<Text> PopupHandler::GetPopupMessage() {
  // The front text moves to the back, so the ring keeps its size. It must have been filled by
  // InitializePopupMessages, as an empty deque has no front.
  txtPopupMessages.push_back(txtPopupMessages.front());
  txtPopupMessages.pop_front();
  return txtPopupMessages.back();
}

void PopupHandler::ShowPopup(const std::string& text, Vector3 position) {
  constexpr float rise = 70, seconds = 1;
  Ref<Text> popup = GetPopupMessage();
  popup->text = text;
  popup->object.SetActive(true);
  // Must come before the tween below, which reckons its goal from the local height set here.
  mainHandler->PutAt(*popup, position);
  MoveLocalYTo(popup->transform, popup->transform.LocalPosition().y + rise, seconds).OnEnd([popup] {
    popup->object.SetActive(false);
  });
}

void PopupHandler::Initialize(Ref<HealthHandler> main) {
  mainHandler = main;
  InitializePopupMessages();
}

void PopupHandler::EnableDebug() {
  isEnablePopup = true;
  // Drops old records, so changes made while debugging was off do not pop up. The first update
  // after enabling finds nothing to compare and only records.
  detectVariables.clear();
}

void PopupHandler::UpdateDebug() {
  if (!isEnablePopup) return;
  for (const DetectHealthVariables& each : detectVariables) {
    float change = each.GetDifference();
    // A loss brings its own minus sign, so only a gain gets one added: "+12" or "-25".
    if (each.IsChanged() && std::fabs(change) > static_cast<float>(damageThreshold))
      ShowPopup((change > 0 ? "+" : "") + FormatNumber(change, "0"), each.GetSceneObject()->transform.Position());
  }
  // Must follow the comparison, or each difference would be 0. Small changes do not add up: with a
  // threshold of 10, losses of 6 in two successive updates show nothing.
  WatchAnew();
}

void PopupHandler::WatchAnew() {
  detectVariables.clear();
  if (isEnabledTowerPopups)
    for (const auto& block : FindAll<Logic::Towers::TowerPart>()) detectVariables.emplace_back(block);
  if (!isEnabledEnemiesPopups) return;
  // The critical-part switch applies here only; tower blocks are watched regardless of it.
  for (const auto& enemy : FindAll<EnemyWeaponController>())
    for (const auto& part : enemy->GetAllBelow<WeaponPart>())
      if (part->isCriticalPart || !isOnlyCriticalPart) detectVariables.emplace_back(part);
}

}  // namespace DebugMode
