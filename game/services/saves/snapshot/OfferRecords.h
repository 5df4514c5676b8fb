/*
 * Keeps offer states in memory as plain values, which a caller replaces all at once through
 * SetData. The constructors, defined beside SavegameData's code, ask the store how many offers it
 * lists and start each list of numbers with that many zeros, or empty while there is no store.
 * SavegameData leaves these records out of the text it writes.
 */
#pragma once
#include <string>
#include <vector>

// What a snapshot holds of the paid offers. A list begins with an entry for each offer.
namespace Model {
using Numbers = std::vector<int>;
constexpr int noOffer = 999;

struct PaywallIAPSavedData {
  Numbers receivedStates, showedStates;
  int showedItemIndex = noOffer;
  std::string showedDate;

  PaywallIAPSavedData();
  // The lists are taken over at whatever length they have, so a caller's list replaces the size
  // that the constructor chose.
  void SetData(const Numbers& received, const Numbers& showed, int index, const std::string& date) {
    receivedStates = received;
    showedStates = showed;
    showedItemIndex = index;
    showedDate = date;
  }
};

struct PaywallAdIAPSavedData {
  Numbers receivedStates, expiredStates;
  std::vector<std::string> itemShowDate;
  int showedItemIndex = noOffer;
  std::string showedDate;

  PaywallAdIAPSavedData();
  void SetData(const Numbers& received, const Numbers& expired, const std::vector<std::string>& showed, int index,
               const std::string& date) {
    receivedStates = received;
    expiredStates = expired;
    itemShowDate = showed;
    showedItemIndex = index;
    showedDate = date;
  }
};

struct SpecialPackIAPSavedData {
  Numbers receivedStates, expiredStates;
  std::string starterDate;

  SpecialPackIAPSavedData();
  void SetData(const Numbers& states, const Numbers& expired, const std::string& date) {
    receivedStates = states;
    expiredStates = expired;
    starterDate = date;
  }
};

struct RookiePackIAPSavedData {
  Numbers receivedStates, expiredStates;
  std::string starterDate;

  RookiePackIAPSavedData();
  void SetData(const Numbers& states, const Numbers& expired, const std::string& date) {
    receivedStates = states;
    expiredStates = expired;
    starterDate = date;
  }
};

// Has no lists, so it needs no store to be built; its packs start at 1, not 0.
struct SupporterPackIAPSavedData {
  int starterPack = 1, middlePack = 1, endgamePack = 1;

  void SetData(int start, int middle, int end) {
    starterPack = start;
    middlePack = middle;
    endgamePack = end;
  }
};

}  // namespace Model
