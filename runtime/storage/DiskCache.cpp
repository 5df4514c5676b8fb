/*
 * Stores packed blocks of bytes in two files that grow at their ends, each with an index in memory
 * that is built again from the heads when the file is opened. Keep packs and appends to the newer
 * half; Find reads from either and copies a hit in the older one forward, so that it outlives the
 * next change of halves. The instance's lock guards the halves and their indexes, while packing,
 * reading and unpacking run outside it. A second lock guards the shared instance and its folder,
 * which MakeWayFor empties when a write fails for want of room.
 */
#include "runtime/storage/DiskCache.h"

#include <fcntl.h>
#include <lz4frame.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <stdexcept>
#include <unordered_map>
#include <utility>

namespace fs = std::filesystem;

extern const uint32_t drawingCode;  // a digest, which the build writes

namespace {
constexpr uint32_t largestEntry = 1 << 28, bestPacking = 255;
constexpr uint64_t roomForAll = 128 << 20, roomForOthers = 64 << 20;

// Entries follow each other, each behind its head.
struct Head {
  uint32_t mark = drawingCode;
  uint32_t size = 0, packedSize = 0;
  std::array<char, 32> key{};
};

std::mutex& SharedLock() {
  // On the heap and not deleted, so that threads and destructors that run while the process ends
  // can still use it.
  static auto* lock = new std::mutex();
  return *lock;
}
std::shared_ptr<DiskCache>& SharedCache() {
  static auto* shared = new std::shared_ptr<DiskCache>();
  return *shared;
}
fs::path& SharedFolder() {
  static auto* folder = new fs::path();
  return *folder;
}

bool IsNearlyFull(const fs::path& folder) {
  std::error_code unknown;
  // When the space can't be asked, available is the largest number there is, so the disk counts as
  // having room.
  return fs::space(folder, unknown).available < roomForOthers;
}

// False when that gives no room.
bool EmptyShared() {
  std::lock_guard guard(SharedLock());
  if (SharedFolder().empty() || !IsNearlyFull(SharedFolder())) return false;
  SharedCache() = nullptr;  // a thread that still has it finds nothing, and draws
  bool hasGiven = false;
  for (const char* half : {"newer", "older"}) {
    std::error_code problem;
    bool isEmpty = fs::file_size(SharedFolder() / half, problem) == 0;
    // A half that is missing or already empty gives no room, so it is no reason to try the write
    // again.
    if (problem || isEmpty) continue;
    fs::resize_file(SharedFolder() / half, 0, problem);
    hasGiven |= !problem;
  }
  return hasGiven;
}
}  // namespace

struct DiskCache::Half {
  explicit Half(const fs::path& path) : file(open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644)) {
    if (file < 0 || flock(file, LOCK_EX | LOCK_NB) != 0) {
      if (file >= 0) close(file);
      throw std::runtime_error(path.string() + " can't be used");
    }
    auto length = static_cast<uint64_t>(std::max<off_t>(0, lseek(file, 0, SEEK_END)));
    // Goes from head to head. The first with another digest ends the scan, and what follows is cut
    // off below, so a new state of the drawing code empties the file. A head takes 44 bytes: an
    // entry with 100 packed bytes at 0 has its place at 44, and the next head lies at 144.
    for (Head head; Read(&head, sizeof head, end) && head.mark == drawingCode;) {
      uint64_t next = end + sizeof head + head.packedSize;
      bool isWhole = next <= length && head.size <= std::min<uint64_t>(largestEntry, head.packedSize * bestPacking);
      if (!isWhole) break;  // the game ended while it was written
      // A key can occur twice, when Find dropped a damaged entry and Keep stored it anew; the
      // later one counts.
      entries[std::string(head.key.data(), head.key.size())] = {end + sizeof head, head.size, head.packedSize};
      end = next;
    }
    std::error_code ignored;
    if (end < length) fs::resize_file(path, end, ignored);
  }
  ~Half() { close(file); }
  Half(const Half&) = delete;
  Half& operator=(const Half&) = delete;

  // pread moves no shared position, so Find may call this without the lock. A short read counts as
  // a failure.
  bool Read(void* to, size_t size, uint64_t from) const {
    return pread(file, to, size, static_cast<off_t>(from)) == static_cast<ssize_t>(size);
  }

  struct Entry {
    uint64_t place;
    uint32_t size, packedSize;
  };
  int file;
  uint64_t end = 0;
  std::unordered_map<std::string, Entry> entries;
};

void DiskCache::Share(const fs::path& folder) {
  std::lock_guard guard(SharedLock());
  SharedFolder() = folder;
  SharedCache() = nullptr;
}

std::shared_ptr<DiskCache> DiskCache::Shared() {
  std::lock_guard guard(SharedLock());
  if (SharedCache() || SharedFolder().empty()) return SharedCache();
  try {
    SharedCache() = std::make_shared<DiskCache>(SharedFolder(), roomForAll);
  } catch (const std::exception&) {
    // The game plays without it, until whoever has it lets go.
  }
  return SharedCache();
}

void DiskCache::MakeWayFor(const std::function<void()>& write) {
  try {
    write();
  } catch (const std::exception&) {
    // Without new room the first failure goes on to the caller. Otherwise write runs again from
    // its start, so it must bear being repeated.
    if (!EmptyShared()) throw;
    write();
  }
}

DiskCache::DiskCache(const fs::path& folder, uint64_t mostBytes) : folder(folder), mostBytes(mostBytes) {
  fs::create_directory(folder);
  newer = std::make_shared<Half>(folder / "newer");
  older = std::make_shared<Half>(folder / "older");
}

DiskCache::~DiskCache() = default;

// The caller holds the lock. The newer half is asked first, so a key that lies in both isn't
// copied forward again.
std::shared_ptr<DiskCache::Half> DiskCache::HalfWith(const std::string& key) {
  for (const std::shared_ptr<Half>& half : {newer, older})
    if (half->entries.contains(key)) return half;
  return nullptr;
}

bool DiskCache::Has(const std::string& key) {
  std::lock_guard guard(lock);
  return HalfWith(key) != nullptr;
}

std::optional<DiskCache::Bytes> DiskCache::Find(const std::string& key) {
  std::shared_ptr<Half> half;
  Half::Entry entry{};
  bool isOld = false;
  {
    std::lock_guard guard(lock);
    half = HalfWith(key);
    if (!half) return std::nullopt;
    // Copied, and its half held, since the index and the halves may change once the lock is
    // released.
    entry = half->entries[key];
    isOld = half == older;
  }
  // The library compares a checksum, so whatever befell the file does no harm.
  Bytes packed(entry.packedSize), bytes(entry.size);
  LZ4F_dctx* reader = nullptr;
  size_t made = bytes.size(), taken = packed.size();
  LZ4F_decompressOptions_t way{};
  way.stableDst = 1;  // it need not copy what it may refer to
  // LZ4F_decompress returns 0 only when the whole frame is unpacked, and made then tells how many
  // bytes came out.
  bool isWhole = half->Read(packed.data(), packed.size(), entry.place) &&
                 !LZ4F_isError(LZ4F_createDecompressionContext(&reader, LZ4F_VERSION)) &&
                 LZ4F_decompress(reader, bytes.data(), &made, packed.data(), &taken, &way) == 0 && made == bytes.size();
  LZ4F_freeDecompressionContext(reader);
  std::lock_guard guard(lock);
  if (isWhole) {
    if (isOld) Append(key, entry.size, packed);
    return bytes;
  }
  half->entries.erase(key);
  return std::nullopt;
}

void DiskCache::Keep(const std::string& key, const Bytes& bytes) {
  if (bytes.size() > largestEntry) return;
  LZ4F_preferences_t way{};
  way.frameInfo.contentChecksumFlag = LZ4F_contentChecksumEnabled;
  way.frameInfo.contentSize = bytes.size();
  Bytes packed(LZ4F_compressFrameBound(bytes.size(), &way));
  size_t size = LZ4F_compressFrame(packed.data(), packed.size(), bytes.data(), bytes.size(), &way);
  if (LZ4F_isError(size)) return;
  packed.resize(size);
  std::lock_guard guard(lock);
  Append(key, static_cast<uint32_t>(bytes.size()), packed);
}

void DiskCache::Append(const std::string& key, uint32_t size, const Bytes& packed) {
  if (newer->entries.contains(key) || IsNearlyFull(folder)) return;
  if (newer->end + packed.size() > mostBytes / 2 && !BeginHalf()) return;
  Head head{.size = size, .packedSize = static_cast<uint32_t>(packed.size())};
  // Only keys of 32 characters come back from the file as they were: a shorter one is filled up
  // with zero bytes, a longer one cut.
  std::copy_n(key.begin(), std::min(key.size(), head.key.size()), head.key.begin());
  auto write = [&](const void* from, size_t count, uint64_t to) {
    return pwrite(newer->file, from, count, static_cast<off_t>(to)) == static_cast<ssize_t>(count);
  };
  // The head last: without it nobody finds what is half written.
  uint64_t place = newer->end + sizeof head;
  // After a failure end stays where it was, and the next entry overwrites the remains.
  if (!write(packed.data(), packed.size(), place) || !write(&head, sizeof head, newer->end)) return;
  newer->entries[key] = {place, size, head.packedSize};
  newer->end = place + packed.size();
}

// False when the disk refuses; then nothing has changed.
bool DiskCache::BeginHalf() try {
  auto next = std::make_shared<Half>(folder / "next");
  // An open file keeps its descriptor and its flock under a new name, so the renames disturb
  // neither half.
  fs::rename(folder / "newer", folder / "older");
  fs::rename(folder / "next", folder / "newer");
  older = std::exchange(newer, next);  // whoever still reads the one before holds it
  return true;
} catch (const std::exception&) {
  return false;
}
