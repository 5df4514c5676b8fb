#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

// What can be made again, but not in no time, kept from one run of the game to the next. All threads may use it. It
// takes no more room than it may: what was not asked for the longest goes. Damaged entries count as missing.
class DiskCache {
 public:
  using Bytes = std::vector<uint8_t>;

  // The one beside the saved values; none when there is no place for them, or another run of the game has it.
  static std::shared_ptr<DiskCache> Shared();
  static void Share(const std::filesystem::path& folder);  // empty: none

  DiskCache(const std::filesystem::path& folder, uint64_t mostBytes);
  ~DiskCache();

  // A key is a digest, of which Md5 makes 32 letters.
  bool Has(const std::string& key);
  std::optional<Bytes> Find(const std::string& key);
  void Keep(const std::string& key, const Bytes& bytes);

 private:
  struct Half;
  std::shared_ptr<Half> HalfWith(const std::string& key);
  void Append(const std::string& key, uint32_t size, const Bytes& packed);

  std::filesystem::path folder;
  uint64_t mostBytes;
  std::mutex lock;
  // Once the newer one is full, it takes the place of the older one, which goes.
  std::shared_ptr<Half> newer, older;
};
