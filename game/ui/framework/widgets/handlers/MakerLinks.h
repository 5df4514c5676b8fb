#pragma once
#include "runtime/content/Asset.h"

// Where the maker of the game is found.
class MakerLinks : public Asset {
 public:
  std::string twitter, facebook, googlePlus, vk, discord, moreGames, supportMailbox;
  std::string store;  // where games are got
  FIELDS(MakerLinks, Asset, twitter, facebook, googlePlus, vk, discord, moreGames, supportMailbox, store)

  static const MakerLinks& Get();
  std::string MailToSupport(const std::string& subject, const std::string& body) const;
};
