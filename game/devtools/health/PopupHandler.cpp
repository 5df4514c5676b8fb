#include "game/devtools/health/PopupHandler.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/health/HealthHandler.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

namespace DebugMode {

void PopupHandler::InitializePopupMessages() {
  while (std::ssize(txtPopupMessages) < PoolSize) txtPopupMessages.push_back(mainHandler->MakeText(defaultPopupColor));
}

Ref<Text> PopupHandler::GetPopupMessage() {
  txtPopupMessages.push_back(txtPopupMessages.front());
  txtPopupMessages.pop_front();
  return txtPopupMessages.back();
}

void PopupHandler::ShowPopup(const std::string& text, Vector3 position) {
  constexpr float rise = 70, seconds = 1;
  Ref<Text> popup = GetPopupMessage();
  popup->text = text;
  popup->object.SetActive(true);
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
  detectVariables.clear();
}

void PopupHandler::UpdateDebug() {
  if (!isEnablePopup) return;
  for (const DetectHealthVariables& each : detectVariables) {
    float change = each.GetDifference();
    if (each.IsChanged() && std::fabs(change) > static_cast<float>(damageThreshold))
      ShowPopup((change > 0 ? "+" : "") + FormatNumber(change, "0"), each.GetSceneObject()->transform.Position());
  }
  WatchAnew();
}

void PopupHandler::WatchAnew() {
  detectVariables.clear();
  if (isEnabledTowerPopups)
    for (const auto& block : FindAll<Logic::Towers::TowerPart>()) detectVariables.emplace_back(block);
  if (!isEnabledEnemiesPopups) return;
  for (const auto& enemy : FindAll<EnemyWeaponController>())
    for (const auto& part : enemy->GetAllBelow<WeaponPart>())
      if (part->isCriticalPart || !isOnlyCriticalPart) detectVariables.emplace_back(part);
}

}  // namespace DebugMode
