#pragma once
#include <memory>

#include "runtime/bundles/Digest.h"

class Bundle;

// The bundles that were downloaded, in the folder of saved files. A version is an address and a digest, and nothing
// enters or leaves the cache that does not have its digest.
class BundleCache {
 public:
  static bool Holds(const std::string& address, const Digest& digest);
  // Both throw what is wrong.
  static void Store(const std::string& address, const Digest& digest, const std::string& archive);
  static std::shared_ptr<Bundle> Open(const std::string& address, const Digest& digest);

  // Deletes the versions that are not open.
  static void ClearUnused();
};
