/*
 * Joins the five numbers of a saved reward with colons and splits them again, accepting a part
 * only if it is one whole number.
 */
#include "game/economy/rewards/SaveStringToGameItemConverter.h"

#include <sstream>
#include <stdexcept>
#include "runtime/Log.h"
#include "runtime/text/Format.h"

namespace {

int WholeNumberIn(const std::string& part) {
  std::istringstream stream(part);
  int number = 0;
  char rest = 0;
  // The first test fails for an empty part or a number too large for int, the second for anything
  // left over: "12" passes, "12a" throws.
  if (!(stream >> number) || stream >> rest) throw std::invalid_argument("No number in a saved reward: '" + part + "'");
  return number;
}

}  // namespace

std::string SaveStringToGameItemConverter::ToString() const {
  return FormatFixed("{0}:{1}:{2}:{3}:{4}", static_cast<int>(ItemType), ItemInnerType, static_cast<int>(ClothesRegion),
                     ItemCount, ItemUpgrade);
}

SaveStringToGameItemConverter SaveStringToGameItemConverter::FromString(const std::string& text) {
  // Starting with one empty part gives the first letter a place to go.
  std::vector<std::string> parts(1);
  for (char letter : text) {
    if (letter == ':')
      parts.emplace_back();
    else
      parts.back() += letter;
  }
  if (parts.size() != 5) Log::Error("Error!!!");
  // Missing parts become empty strings, on which WholeNumberIn throws, so "11:0:999" fails at the
  // fourth. Parts after the fifth are dropped.
  parts.resize(5);
  return {static_cast<ShopPanelDataType>(WholeNumberIn(parts[0])), WholeNumberIn(parts[1]),
          static_cast<CharacterBodyRegion>(WholeNumberIn(parts[2])), WholeNumberIn(parts[3]), WholeNumberIn(parts[4])};
}
