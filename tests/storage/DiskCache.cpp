/*
 * Checks that a cache on disk gives back the same bytes after it is reopened, copes with damage to
 * its file and stays within its size. Where a test edits the file or opens the folder again, the
 * earlier cache is gone by then, because two cannot hold one folder. Noise gives the same bytes
 * for the same count and seed, so expected contents can be made afresh.
 */
#include "runtime/storage/DiskCache.h"

#include <gtest/gtest.h>

#include <fstream>

#include "runtime/storage/SaveFile.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
DiskCache::Bytes Noise(size_t count, uint32_t seed) {
  DiskCache::Bytes bytes(count);
  // Unsigned overflow wraps, so the sequence is well defined; the top byte is taken because the
  // low bits of such a generator repeat soon.
  for (uint8_t& byte : bytes) byte = static_cast<uint8_t>((seed = seed * 1664525 + 1013904223) >> 24);
  return bytes;
}

TEST(DiskCache, KeepsWhatItWasGivenFromOneRunToTheNext) {
  TemporaryFolder folder;
  DiskCache::Bytes picture = Noise(200'000, 1), nothing;
  {
    DiskCache cache(folder.path, 1 << 20);
    cache.Keep(Md5("picture"), picture);
    cache.Keep(Md5("nothing"), nothing);
    EXPECT_EQ(cache.Find(Md5("picture")), picture);
    EXPECT_THROW(DiskCache(folder.path, 1 << 20), std::runtime_error) << "two would write over each other";
  }
  DiskCache cache(folder.path, 1 << 20);
  EXPECT_EQ(cache.Find(Md5("picture")), picture);
  // An empty entry must be found as empty, unlike a key that was never kept.
  EXPECT_EQ(cache.Find(Md5("nothing")), nothing);
  EXPECT_FALSE(cache.Find(Md5("another")));
}

TEST(DiskCache, TakesDamagedEntriesForMissing) {
  TemporaryFolder folder;
  const std::string first = Md5("first"), second = Md5("second"), third = Md5("third");
  {
    DiskCache cache(folder.path, 1 << 20);
    for (const std::string& key : {first, second, third}) cache.Keep(key, Noise(5000, 2));
  }
  std::filesystem::path file = folder.path / "newer";
  {
    std::fstream bytes(file, std::ios::in | std::ios::out | std::ios::binary);
    // This lands in the first of three entries of 5000 bytes, and the cut below hits the third, so
    // the second has to survive between two damaged ones.
    bytes.seekp(2500).put('?').put('!');
  }
  std::filesystem::resize_file(file, std::filesystem::file_size(file) - 10);  // the game was killed while it wrote
  DiskCache cache(folder.path, 1 << 20);
  EXPECT_FALSE(cache.Find(first));
  EXPECT_EQ(cache.Find(second), Noise(5000, 2));
  EXPECT_FALSE(cache.Find(third));
  for (const std::string& key : {first, third}) cache.Keep(key, Noise(5000, 3));
  EXPECT_EQ(cache.Find(first), Noise(5000, 3));
  EXPECT_EQ(cache.Find(third), Noise(5000, 3));
}

TEST(DiskCache, EmptiesWhatOtherCodeHasMadeOrHasADamagedHead) {
  constexpr int mark = 0, size = 7;
  for (int place : {mark, size}) {
    SCOPED_TRACE(place);
    TemporaryFolder folder;
    std::filesystem::path file = folder.path / "newer";
    DiskCache(folder.path, 1 << 20).Keep(Md5("picture"), Noise(5000, 4));
    std::fstream bytes(file, std::ios::in | std::ios::out | std::ios::binary);
    bytes.seekg(place);
    int there = bytes.get();
    // Flipping four bits surely changes the byte: 0x41 becomes 0x4e. It is flushed because the
    // stream is still open when the cache reads the file.
    bytes.seekp(place).put(static_cast<char>(there ^ 0x0f)).flush();
    DiskCache cache(folder.path, 1 << 20);
    EXPECT_FALSE(cache.Has(Md5("picture")));
    EXPECT_EQ(std::filesystem::file_size(file), 0u);
  }
}

TEST(DiskCache, IsSharedAgainOnceTheLastThreadHasLetItGo) {
  TemporaryFolder folder;
  DiskCache::Share(folder.path);
  std::shared_ptr<DiskCache> drawing = DiskCache::Shared();
  DiskCache::Share(folder.path);
  EXPECT_FALSE(DiskCache::Shared());
  drawing = nullptr;
  EXPECT_TRUE(DiskCache::Shared());
  DiskCache::Share("");
}

TEST(DiskCache, DropsWhatWasNotAskedForTheLongest) {
  TemporaryFolder folder;
  constexpr size_t most = 100'000;
  DiskCache cache(folder.path, most);
  cache.Keep(Md5("used"), Noise(9000, 1));
  // With "used" that makes 41 entries or 369,000 bytes, far above the limit. Finding "used" in
  // each round keeps it recent, while "0" is not asked for again and must go.
  for (uint32_t i = 0; i < 40; i++) {
    cache.Keep(Md5(std::to_string(i)), Noise(9000, i));
    EXPECT_TRUE(cache.Find(Md5("used"))) << i;
  }
  EXPECT_FALSE(cache.Has(Md5("0")));
  EXPECT_TRUE(cache.Has(Md5("39")));
  uintmax_t size = 0;
  for (const auto& file : std::filesystem::directory_iterator(folder.path)) size += file.file_size();
  EXPECT_LE(size, most);
}
}  // namespace
