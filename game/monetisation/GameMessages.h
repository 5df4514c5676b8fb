#pragma once
#include <string>

enum class CharacterBodyRegion : int;

// Tells the developers of what went wrong on a player's device.
class GameMessages {
 public:
  // Neither a warning nor an error: nothing is told.
  static void SendMessage(const std::string& message, bool isWarning, bool isError);
  static void Warn(const std::string& message) { SendMessage(message, true, false); }
  static void Report(const std::string& message) { SendMessage(message, false, true); }

  // Moments of the game; nothing is recorded of them.
  static void OnControlHandChanged(int /*newState*/) {}
  static void OnControlInversionChanged(int /*newState*/) {}
  static void OnMinimizeAndShowApplicationManyTimes(int /*times*/) {}
  static void OnBundleAllDataIsLoaded() {}
  static void OnBundleAllDataStartLoad() {}
  static void OnBundleLoadingError(const std::string& /*message*/) {}
  static void OnBundleLoadingEnded(const std::string& /*bundle*/) {}
  static void OnLocalBundleLoadingEnded(const std::string& /*bundle*/) {}
  static void WeaponBought(int /*index*/) {}
  static void WeaponUpgrade(int /*index*/) {}
  static void TowerBought(int /*index*/) {}
  static void TowerUpgrade(int /*index*/) {}
  static void TowerWeaponBought(int /*index*/) {}
  static void SpecialWeaponBought(int /*index*/) {}
  static void SpecialWeaponUpgrade(int /*index*/) {}
  static void ProjectileBought(int /*index*/) {}
  static void ClothesPurchase(CharacterBodyRegion, int /*setIndex*/) {}
  static void GroundDefenceBought(int /*index*/) {}
  static void ShieldBought(int /*index*/) {}
  static void ShieldUpgrade(int /*index*/) {}
  static void SkillBought(int /*index*/) {}
  static void SkillUpgrade(int /*index*/) {}
  static void SpotlightBought(int /*index*/) {}
  static void SpotlightUpgrade(int /*index*/) {}
  static void PassiveLightBought(int /*index*/) {}
  static void PassiveLightUpgrade(int /*index*/) {}
  static void PetBought(int /*index*/) {}
  static void PetUpgrade(int /*index*/) {}
};
