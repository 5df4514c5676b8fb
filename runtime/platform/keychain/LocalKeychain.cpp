#include <stdexcept>

#include "runtime/platform/StandIn.h"
#include "runtime/platform/keychain/Keychain.h"

namespace {
// The stand-in "keychain". Remembers for as long as the game runs.
class LocalKeychain final : public Keychain, public StandIn {
 public:
  LocalKeychain() : StandIn("keychain") {}

  std::string GetValue(const std::string& key) override { return Entry(key); }
  void SetValue(const std::string& key, const std::string& value) override { Entry(key) = value; }

 private:
  std::string& Entry(const std::string& key) {
    if (Fails()) throw std::runtime_error("the keychain is locked");
    // An unknown key gets an empty entry here, which a read returns as it is and a write fills.
    return values[key];
  }

  std::map<std::string, std::string> values;
} localKeychain;
}  // namespace

Keychain& Keychain::Current() { return localKeychain; }
