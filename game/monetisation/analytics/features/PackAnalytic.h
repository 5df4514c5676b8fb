/*
 * Gives each pack step a fixed event name and passes it to Send, which adds the arguments they
 * share. The WindowOpen events also tell where the window was opened from, and the Purchase events
 * have no origin. LevelChests_State goes its own way, with a button name in place of a pack.
 */
#pragma once
#include <string>

namespace Logic::IAP::RookiePack {

// The events of the paid packs and of the chest after a level.
class PackAnalytic {
 public:
  static void RookiePack_IAPWindow_Open(const std::string& packName, const std::string& origin) {
    Send("RookiePack_WindowOpen", packName, &origin);
  }
  static void RookiePack_ReceiveReward(const std::string& packName) { Send("RookiePack_Purchase", packName); }
  static void StarterPack_IAPWindow_Open(const std::string& packName, const std::string& origin) {
    Send("StarterPack_WindowOpen", packName, &origin);
  }
  static void StarterPack_ReceiveReward(const std::string& packName) { Send("StarterPack_Purchase", packName); }
  static void SupporterPack_IAPWindow_Open(const std::string& packName, const std::string& origin) {
    Send("SupporterPack_WindowOpen", packName, &origin);
  }
  static void SupporterPack_ReceiveReward(const std::string& packName) { Send("SupporterPack_Purchase", packName); }
  static void LevelChests_State(const std::string& buttonName);

 private:
  // The origin is only borrowed for the call, and null means there is none.
  static void Send(const std::string& eventName, const std::string& packName, const std::string* origin = nullptr);
};

}  // namespace Logic::IAP::RookiePack
