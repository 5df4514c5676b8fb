#pragma once
#include <string>
#include <vector>

namespace Logic::IAP {

// A number for each offer of a list, saved at once under a prefix and the offer's place.
class OfferStates {
 public:
  explicit OfferStates(std::string keyPrefix) : keyPrefix(std::move(keyPrefix)) {}

  // What is missing reads as 0. So does what is no number, with this complaint to the error reporter.
  void Read(int count, const std::string& complaint, bool isWarning);
  void Set(int index, int state);
  int operator[](int index) const { return states.at(index); }
  const std::vector<int>& All() const { return states; }

  // A saved game may be older than some of the offers.
  static int EntryOf(const std::vector<int>& saved, int index) { return index < std::ssize(saved) ? saved[index] : 0; }

 private:
  std::string keyPrefix;
  std::vector<int> states;
};

}  // namespace Logic::IAP
