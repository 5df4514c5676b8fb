/*
 * Brings the shop's offers about without playing up to them. Each command reads one word through
 * OnlyWord, which also starts the game, so that the managers used afterwards can be there. The
 * word then becomes a day, a count, a place or a term, and is handed to the same logic that the
 * game runs.
 */
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "runtime/storage/Saved.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace OfferCommands {

std::string OnlyWord(Line& line, const char* meaning) {
  Director::Start();
  std::string word = line.Take(meaning).text;
  line.End();
  return word;
}

void Paywall(Line& line) {
  constexpr int manyLosses = 99;
  // A word that is no number makes stoi throw.
  int day = std::stoi(OnlyWord(line, "the day"));
  // Days are counted from 1 in scripts and from 0 here: day 5 is passed as 4.
  IAPStoreManager::instance->paywallIAP->RecheckPaywallItems(day - 1, manyLosses);
}

void Adverts(Line& line) {
  for (int left = std::stoi(OnlyWord(line, "how many")); left > 0; left--)
    IAPStoreManager::instance->paywallAdIap->AdWatched(Logic::IAP::AdsType::RewardedX2);
}

void Starter(Line& line) {
  using Packs = Logic::IAP::SpecialPackIAPLogic;
  int place = std::stoi(OnlyWord(line, "the pack's place"));
  // The check below works from saved values, so place and date are written before it is called.
  Saved::SetInt(Packs::PPStarterPackLastShowed, place);
  Saved::SetText(Packs::StarterPackDateSaveString, Calendar::Now().ToStored());
  IAPStoreManager::instance->specialPackIAP->CheckStarterPack();
}

void Gold(Line& line) {
  std::string name = OnlyWord(line, "the term");
  // The term is found by its written name, and the first match ends the command.
  for (OfferTermsType term : ValuesOf<OfferTermsType>())
    if (ToText(term) == name) return GoldOffersModule::OfferTermFulfilled(term);
  throw Failure("there is no term '" + name + "'");
}

const bool known = Commands::Add(
    "Offers", {{"offer paywall", "DAY", "as if that day had been lost many times", &Paywall},
               {"offer adverts", "COUNT", "as if gold had been doubled by so many adverts", &Adverts},
               {"offer starter", "PLACE", "the starter pack at that place of the list, from 0, is on offer", &Starter},
               {"offer gold", "TERM", "as if that had happened, such as KillByEnemy", &Gold}});

}  // namespace OfferCommands
