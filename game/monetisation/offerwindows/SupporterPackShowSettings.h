/*
 * Ties a supporter pack to one level of a scene and saves that it was proposed there, while lost
 * games are counted in memory only.
 */
#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Model {

// The level in which a supporter pack may be proposed, once.
class SupporterPackShowSettings : public Asset {
 public:
  Ref<SupporterPackData> targetPack;
  SceneIndex targetScene = SceneIndex::GDPR;
  int targetLevel = 1;  // from 1
  bool showAfterLoses = false;
  int targetLoseCount = 0;
  int currentLoseCount = 0;  // not saved
  FIELDS(SupporterPackShowSettings, Asset, targetPack, targetScene, targetLevel, showAfterLoses, targetLoseCount,
         currentLoseCount)

  bool CanShowAfterLose() const { return currentLoseCount >= targetLoseCount; }
  bool IsShowed() const { return Saved::Has(ShowedKey()); }
  void Showed() const { Saved::SetInt(ShowedKey(), 1); }
  void GameLost() { currentLoseCount++; }

 private:
  // Pack "a" at level 3 gives "a_3_Showed". Renaming the pack or moving it to another level
  // therefore makes it count as not yet shown.
  std::string ShowedKey() const { return FormatFixed("{0}_{1}_Showed", targetPack->pacnName, targetLevel); }
};

}  // namespace Model
