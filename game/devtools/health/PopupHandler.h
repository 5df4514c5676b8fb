/*
 * Declares a read-out of changes in health rather than of health itself. The records in
 * detectVariables last from one update to the next, while the texts in txtPopupMessages are kept
 * and reused.
 */
#pragma once
#include <deque>

#include "game/combat/damage/IHasHealth.h"
#include "game/devtools/health/IDebugHandler.h"
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"

class Text;

namespace DebugMode {

// Lets a number rise from whatever has lost or gained more than a little health.
class PopupHandler : public Component, public IDebugHandler {
 public:
  struct DetectHealthVariables {
    // Records the health at once, so a new watcher starts without a difference.
    explicit DetectHealthVariables(Ref<IHasHealth> watched) : objWithHealth(watched) { ResetChangeEvent(); }
    bool IsChanged() const { return GetDifference() != 0; }
    float GetDifference() const { return objWithHealth ? objWithHealth->GetHealth() - lastHealth : 0; }
    // Makes the present health the new base for GetDifference. With a null object the old value
    // stays.
    void ResetChangeEvent() {
      if (objWithHealth) lastHealth = objWithHealth->GetHealth();
    }
    Ref<SceneObject> GetSceneObject() const { return objWithHealth ? objWithHealth->GetSceneObject() : nullptr; }

    Ref<IHasHealth> objWithHealth;
    float lastHealth = 0;
  };
  static constexpr int PoolSize = 40;

  Color defaultPopupColor{0, 1, 0, 1};
  int damageThreshold = 10;
  // A changed switch takes effect when the records are next made; objects already recorded are
  // still compared once.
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
  // While false, UpdateDebug neither compares nor records.
  bool isEnablePopup = false;
};

}  // namespace DebugMode
