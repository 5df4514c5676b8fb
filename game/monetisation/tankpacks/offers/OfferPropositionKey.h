#pragma once
#include <functional>
#include <string>

namespace Logic::IAP::TankPacks {

// The name under which the showings of an offer are counted.
class IOfferPropositionKey {
 public:
  virtual ~IOfferPropositionKey() = default;
  virtual std::string Key() const = 0;
  virtual std::string SubKey() const = 0;
};

// Its second half is asked for at each use, so that one offer can be counted level by level.
class OfferPropositionKey : public IOfferPropositionKey {
 public:
  OfferPropositionKey(std::string key, std::function<std::string()> subKeyProvider)
      : key(std::move(key)), subKeyProvider(std::move(subKeyProvider)) {}

  std::string Key() const override { return key; }
  void SetKey(const std::string& newKey) { key = newKey; }
  std::string SubKey() const override { return subKeyProvider(); }
  void PropositionShown() const;

 private:
  std::string key;
  std::function<std::string()> subKeyProvider;
};

}  // namespace Logic::IAP::TankPacks
