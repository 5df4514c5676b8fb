#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

// What can be made again, but not in no time, kept from one run of the game to the next. All threads may use it. It
// takes no more room than it may: what was not asked for the longest goes. Damaged entries count as missing, and so
// does all that another state of the drawing code has made.
class DiskCache {
 public:
  using Bytes = std::vector<uint8_t>;

  // The one beside the saved values; none when there is no place for them, or another run of the game has it.
  static std::shared_ptr<DiskCache> Shared();
  static void Share(const std::filesystem::path& folder);  // empty: none
  // What the player has done comes first: a write that a full disk refuses is tried again once all of this is gone.
  static void MakeWayFor(const std::function<void()>& write);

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
  bool BeginHalf();

  std::filesystem::path folder;
  uint64_t mostBytes;
  std::mutex lock;
  // Once the newer one is full, it takes the place of the older one, which goes.
  std::shared_ptr<Half> newer, older;
};
