/*
 * Checks the storage helpers against real files and fixed texts: replacing and locking files,
 * packing bytes into a picture, the digest, JSON and XML. Each test stands alone, and those that
 * touch the disk work in a TemporaryFolder. ENUM and RECORD describe the sample records by which
 * ToJson and FromJson are tried.
 */
#include <SDL_image.h>
#include <gtest/gtest.h>

#include <fstream>
#include <pugixml.hpp>

#include "runtime/content/XmlText.h"
#include "runtime/storage/FolderLock.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/SaveFile.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
TEST(SaveFileTest, KeepsTheOldFileWhenTheNewOneCannotBeWritten) {
  TemporaryFolder folder;
  std::filesystem::path file = folder.path / "made/for it/save.dat";
  EXPECT_FALSE(SaveFile::Read(file));
  SaveFile::Write(file, "old");
  // The length is given because the text holds a zero byte, at which a plain literal would end.
  SaveFile::Write(file, std::string("new\0er", 6));
  EXPECT_EQ(SaveFile::Read(file), std::string("new\0er", 6));

  std::filesystem::create_directory(file.string() + ".new");  // stands in the way
  std::ofstream(file.string() + ".new/x");
  EXPECT_ANY_THROW(SaveFile::Write(file, "newest"));
  EXPECT_EQ(SaveFile::Read(file), std::string("new\0er", 6));
}

TEST(FolderLock, LetsOneGameInAndBarsNobodyFromAFolderThatIsReadOnly) {
  TemporaryFolder folder, other;
  EXPECT_TRUE(FolderLock::Take(folder.path));
  EXPECT_FALSE(FolderLock::Take(folder.path));
  EXPECT_TRUE(FolderLock::Take(other.path));
  EXPECT_TRUE(FolderLock::Take(other.path / "none"));
}

TEST(SaveFileTest, PacksEveryByteIntoTheSmallestSquare) {
  struct Case {
    size_t count;
    int side;
  };
  // The sides follow from four bytes a pixel and four bytes besides the content: 96 + 4 = 100
  // bytes fill 5 x 5 pixels, while 97 + 4 need a 26th pixel and so 6 x 6.
  for (auto [count, side] : {Case{0, 1}, Case{96, 5}, Case{97, 6}, Case{256, 9}, Case{70000, 133}}) {
    SCOPED_TRACE(count);
    std::string bytes;
    for (size_t i = 0; i < count; i++) bytes += static_cast<char>(i % 4 == 0 ? 0 : i * 31);  // every alpha is 0
    std::string png = SaveFile::Pack(bytes);
    EXPECT_EQ(SaveFile::Unpack(png), bytes);
    SDL_Surface* picture = IMG_LoadPNG_RW(SDL_RWFromConstMem(png.data(), static_cast<int>(png.size())));
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->w, side);
    EXPECT_EQ(picture->h, side);
    SDL_FreeSurface(picture);
  }
  EXPECT_ANY_THROW(SaveFile::Unpack("no picture"));
  EXPECT_ANY_THROW(SaveFile::Unpack(""));
}

TEST(SaveFileTest, DigestsAsEverywhere) { EXPECT_EQ(Md5("Grindle"), "89e2fbdc209758b9b268ff84ae4a537d"); }

// Summer's number differs from its position, so the 4 in the JSON shows that the number is
// written.
ENUM(Season, None, Summer = 4)
struct Slot {
  int place = 7;
  float share = 0.1f;
  RECORD(place, share)
};
struct Decorations {
  Season season = Season::Summer;
  std::string date, owner = "nobody";
  bool open = false;
  std::vector<Slot> slots;
  RECORD(season, date, owner, open, slots)
};

TEST(Json, WritesRecordsPlainlyAndReadsThemWithDefaults) {
  Decorations decorations;
  decorations.owner = "Лев \"x\"";
  decorations.slots.resize(1);
  std::string text = ToJson(decorations);
  // A text that was never set is written as null, and a float in its shortest form.
  EXPECT_EQ(text, R"({"season":4,"date":null,"owner":"Лев \"x\"","open":false,"slots":[{"place":7,"share":0.1}]})");
  EXPECT_EQ(ToJson(FromJson<Decorations>(text)), text);

  // An unknown key is passed over, and null or a missing key leaves the member's default.
  auto partly = FromJson<Decorations>(R"({"unknown":[1],"owner":null,"slots":[{"share":2}]})");
  EXPECT_EQ(partly.season, Season::Summer);
  EXPECT_EQ(partly.owner, "nobody");
  EXPECT_EQ(partly.slots.at(0).place, 7);
  for (const char* wrong : {"", "{", "[]", R"({"open":"yes"})", R"({"slots":{}})"})
    EXPECT_ANY_THROW(FromJson<Decorations>(wrong)) << wrong;
}

TEST(Xml, KeepsTheMarkupInsideATextAsWritten) {
  XmlText xml;
  // By default pugixml drops text that is nothing but blanks, so the space between the b and the i
  // element shows that Parse keeps it. The character reference comes back as the letter itself,
  // but the escaped signs stay escaped.
  xml.text = R"(<?xml version="1.0"?><r><t name="a">5 &lt; 6 &amp; <b>seven</b> <i>&#x416;</i></t><t name="b"/></r>)";
  pugi::xml_document document;
  xml.Parse(document);
  pugi::xml_node first = document.child("r").child("t");
  EXPECT_EQ(XmlText::InnerMarkup(first), "5 &lt; 6 &amp; <b>seven</b> <i>Ж</i>");
  EXPECT_EQ(XmlText::InnerMarkup(first.next_sibling()), "");
  xml.text = "<r><t></r>";
  EXPECT_ANY_THROW(xml.Parse(document));
}
}  // namespace
