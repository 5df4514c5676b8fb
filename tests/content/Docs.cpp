/*
 * Takes the examples out of the README and the pages under docs and loads them like real content.
 * ExamplesOf cuts the blocks out of a page, and the test writes them to a temporary folder and
 * mounts all of them before it loads the first, so that one example may refer to another. Faults
 * are gathered and told at the end, each with its page.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <regex>
#include <sstream>

#include "runtime/content/Content.h"
#include "runtime/content/NameCheck.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
struct Example {
  std::string page, file, text;

  // Paths leave out the folder of templates and that of drawings.
  std::string NameOfAsset() const {
    // Prefabs/Wheels/Big.json becomes Wheels/Big. Both folder names have 8 characters with their
    // slash, so one substr serves for either.
    std::string name = file.substr(0, file.rfind('.'));
    return name.starts_with("Prefabs/") || name.starts_with("Sprites/") ? name.substr(8) : name;
  }
};

// Blocks that name their file in a comment on their first line, and templates without one.
std::vector<Example> ExamplesOf(const std::filesystem::path& page) {
  std::stringstream text;
  text << std::ifstream(page).rdbuf();
  std::string all = text.str();
  // Group 1 is the path after content/ and stays empty if the first line is no such comment. Group
  // 2 is the body, which cannot hold a backquote.
  static const std::regex block("```(?:json|xml)\n(?:(?://|<!--) content/(.+?)(?: -->)?\n)?([^`]*)```");
  std::vector<Example> examples;
  for (std::sregex_iterator found(all.begin(), all.end(), block), end; found != end; ++found) {
    std::string file = (*found)[1], body = (*found)[2];
    if (file.empty() && body.starts_with("{ \"name\"")) file = "Prefabs/" + page.stem().string() + ".json";
    if (!file.empty()) examples.push_back({page.filename(), file, body});
  }
  return examples;
}
}  // namespace

TEST(Docs, ShowExamplesThatCanBeLoaded) {
  std::filesystem::path root = Content::Folder().parent_path();
  std::vector<Example> examples = ExamplesOf(root / "README.md");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(root / "docs"))
    if (entry.path().extension() == ".md")
      for (Example& example : ExamplesOf(entry.path())) examples.push_back(std::move(example));
  // If the pattern stopped matching the pages, the loops below would have nothing to check and
  // would pass.
  ASSERT_GT(examples.size(), 5u);

  TemporaryFolder folder;
  for (const Example& example : examples) {
    std::filesystem::path file = folder.path / example.file;
    std::filesystem::create_directories(file.parent_path());
    std::ofstream(file) << example.text;
    Content::Mount(example.NameOfAsset() + file.extension().string(), file);
  }
  std::vector<std::string> faults;
  for (const Example& example : examples) {
    if (!example.file.ends_with(".json")) continue;  // whoever shows a drawing finds its faults
    const Type& type = example.file.starts_with("Prefabs/") ? SceneObject::StaticType() : Asset::StaticType();
    try {
      CheckNames(*Content::Find(type, example.NameOfAsset()), example.page + ": " + example.file, faults);
    } catch (const std::exception& fault) {
      faults.push_back(example.page + ": " + fault.what());
    }
  }
  for (const std::string& fault : faults) ADD_FAILURE() << fault;
  for (const Example& example : examples) Content::Unmount(example.NameOfAsset());
}
