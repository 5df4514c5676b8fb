#pragma once
#include <functional>
#include <string>

#include "runtime/math/Vector.h"
#include "runtime/object/Enum.h"

ENUM(AdFormat, Interstitial, Rewarded, Banner)

// What one shown advert has earned.
struct AdInfo {
  std::string adUnitId, adFormat, networkName;
  double revenue = 0;  // in US dollars
};

// The service that brings adverts. It may answer on any thread.
class AdvertService {
 public:
  // What happens to the adverts of one unit; any may be empty. A reward comes before the close, after it, or never.
  struct Callbacks {
    std::function<void()> loaded, loadFailed, displayed, displayFailed, hidden, rewarded;
    std::function<void(const AdInfo&)> revenuePaid;
  };

  static AdvertService& Current();
  virtual ~AdvertService() = default;

  virtual void Initialize(const std::string& userId, std::function<void()> initialized) = 0;
  virtual void Listen(const std::string& unitId, AdFormat format, Callbacks callbacks) = 0;

  // Adverts that fill the screen. A unit holds one at most.
  virtual void Load(const std::string& unitId) = 0;
  virtual bool IsReady(const std::string& unitId) const = 0;
  virtual void Show(const std::string& unitId) = 0;
  // Whether an advert drawn by the game itself lies there. A real one keeps all touches from the game.
  virtual bool Covers(Vector2 /*pixel*/) const { return false; }

  // At the bottom centre, on a clear ground, hidden at first. The width is in points of 1/160 inch.
  virtual void CreateBanner(const std::string& unitId, int width) = 0;
  virtual void ShowBanner(const std::string& unitId) = 0;
  virtual void HideBanner(const std::string& unitId) = 0;
};
