/*
 * Joins the records of all areas into one object, which JSONSerializer turns into text and back.
 * Building it runs the records' constructors, several of which size their lists by the managers
 * present at that moment, so it is best built once those are up. The members named in RECORD go
 * into the text; the others are carried in memory only, apart from levelData, which ReadUnwritten
 * can still take from a text.
 */
#pragma once
#include "game/abilities/boosters/catalogue/BoostersStore.h"
#include "game/economy/wheel/FortuneWheelSaveGameContainer.h"
#include "game/meta/progression/event/EventsSaveGameContainer.h"
#include "game/monetisation/subscriptions/SubscriptionSaveContainer.h"
#include "game/services/saves/snapshot/InventoryRecords.h"
#include "game/services/saves/snapshot/JewelSaveGameContainer.h"
#include "game/services/saves/snapshot/OfferRecords.h"
#include "game/services/saves/snapshot/ProgressRecords.h"
#include "game/services/saves/snapshot/TankmodeSaveGameContainer.h"
#include "game/services/saves/snapshot/TimersSaveGameContainer.h"
#include "game/tutorials/data/TutorialCloudSave.h"

namespace Model {
// Room for the player's whole progress, a record for each area. Only some of them are written into its text.
struct SavegameData {
  MainSavedData mainData;
  WeaponSavedData weaponData;
  ProjectileSavedData projectileData;
  ShieldSavedData shieldData;
  GroundDefenceSavedData defenceData;
  TowerSavedData towerData;
  TowerWeaponsSavedData towerWeaponData;
  ClothesSavedData clothesData;
  SkillsSavedData skillsData;
  // Not in the RECORD below, so GenerateString omits it, while ParseString fills it through
  // ReadUnwritten.
  LevelSavedData levelData;
  AchievementSavedData achievementData;
  TutorialSavedData tutorialData;
  MultiplayerSavedData multiplayerData;
  TowerSpecialWeaponsSavedData towerSpecialWeaponData;
  DailyRewardSavedData dailyRewardSavedData;
  AdditionalSavedData additionalSavedData;
  SpotlightSavedData spotlightSavedData;
  PassiveLightSavedData passiveLightSavedData;
  PlayerTasksSavedData playerTasksSavedData;
  PaywallIAPSavedData paywallIApData;
  SpecialPackIAPSavedData specialPackIAPData;
  SecretLevelSavedData secretLevelSavedData;
  ComicsSavedData comicsSaveData;
  DecorationData decorationSaveData;
  PaywallAdIAPSavedData paywallAdIApData;
  SupporterPackIAPSavedData supporterPackIAPData;
  PlayerPetsSavedData playerPetsSavedData;
  NewEndlessModeSavedData endlessModeSavedData;
  RookiePackIAPSavedData rookiePackIAPData;
  Logic::Global::GameEvents::EventsSaveGameContainer eventsSaveGameContainer;
  Logic::Global::GameEvents::ChristmasEventSaveGameContainer christmas2021DataContainer;
  // This member and the next are named like their types, so the types are written with their
  // scope. A plain name that changes its meaning inside a class is an error in C++.
  Savegames::JewelSaveGameContainer JewelSaveGameContainer;
  ::FortuneWheelSaveGameContainer FortuneWheelSaveGameContainer;
  Logic::Boosters::BoosterStoreSaveGameContainer boostersStoreContainer;
  Savegames::TimersSaveGameContainer timersSaveGameContainer;
  Savegames::TankmodeSaveGameContainer tankmodeSaveGameContainer;
  GameTutorial::Data::TutorialCloudSave tutorialSave;
  SubscriptionSaveContainer subscriptionSave;
  // Adding a record to the struct does not save it; it has to be named here too, and its type
  // needs a form that JSON can be made from.
  RECORD(mainData, projectileData, shieldData, clothesData, tutorialData, additionalSavedData,
         tankmodeSaveGameContainer, tutorialSave)

  void ReadUnwritten(const std::string& text);  // the levels, which a text from elsewhere may hold
};
}  // namespace Model
