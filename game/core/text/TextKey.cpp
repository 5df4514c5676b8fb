/*
 * Lists the keys of the current language's table for one vocabulary that all callers share.
 */
#include "game/core/text/TextKey.h"

#include "game/core/text/LocalizationManager.h"

Vocabulary& TextKeys() {
  static Vocabulary keys("text key", [] {
    std::vector<std::string> names;
    for (const auto& [key, text] : LocalizationManager::Content()) names.push_back(key);
    return names;
  });
  return keys;
}
