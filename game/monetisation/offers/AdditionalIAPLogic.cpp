/*
 * Gives offer logic its shared services: a coloured debug log, a flag that follows the player
 * bundle, and a recheck of the other offers.
 */
#include "game/monetisation/offers/AdditionalIAPLogic.h"

#include <cmath>

#include "game/core/util/Logger.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/services/bundles/AssetBundleManager.h"

namespace Logic::IAP {

namespace {
std::string HexDigitsOf(Color color) {
  std::string digits;
  for (float channel : {color.r, color.g, color.b, color.a}) {
    // Example: 0.5 gives 127.5, rounded to 128, so the digits are 8 and 0. Without the clamp, 1.5
    // would give 383 and index 23, past the 16 digits.
    long level = std::lround(std::clamp(channel, 0.0f, 1.0f) * 255);
    for (long digit : {level / 16, level % 16}) digits += "0123456789ABCDEF"[digit];
  }
  return digits;
}
}  // namespace

void AdditionalIAPLogic::DebugLog(const std::string& message) const {
  if (!debugEnabled || logType == LogType::Warning || logType == LogType::Log) return;
  Dev::Logger::LogError("<b><color=#" + HexDigitsOf(debugColor) + ">" + debugPrefix + " =></color></b> " + message);
}

void AdditionalIAPLogic::OnEnabled() {
  AssetBundleManager::onBundleUpdated.Add(this, &AdditionalIAPLogic::OnBundleLoaded);
  // The bundle may have loaded before the subscription, so the flag is read at once.
  OnBundleLoaded();
}

void AdditionalIAPLogic::OnDisabled() {
  AssetBundleManager::onBundleUpdated.Remove(this, &AdditionalIAPLogic::OnBundleLoaded);
}

void AdditionalIAPLogic::OnBundleLoaded() {
  // A missing manager counts as not loaded.
  playerBundleLoaded = AssetBundleManager::instance && AssetBundleManager::instance->IsPlayerBundleLoaded();
}

void AdditionalIAPLogic::RecheckOtherOffers() {
  GamePurchaseManager::Instance().RecheckAllPacks();
  GoldOffersModule::CheckPurchaseStates();
}

}  // namespace Logic::IAP
