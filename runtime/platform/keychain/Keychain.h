#pragma once
#include <string>

// Texts that the device keeps beyond the game's installation. Both operations throw when it refuses.
class Keychain {
 public:
  static Keychain& Current();
  virtual ~Keychain() = default;

  virtual std::string GetValue(const std::string& key) = 0;  // empty when there is none
  virtual void SetValue(const std::string& key, const std::string& value) = 0;
};
