#pragma once
#include "runtime/object/Ref.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/adverts/AdvertService.h"

class StandInCard;

// Shows a plain card for each advert. It is the service "adverts", with two settings:
//   reward before | never | SECONDS      before the close, as for one who closes early, or so long after the close
//   banner filled | empty                at first none is filled, and nothing shows
class LocalAdverts : public AdvertService, public StandIn {
 public:
  LocalAdverts() : StandIn("adverts") {}

  void Initialize(const std::string& userId, std::function<void()> initialized) override;
  void Listen(const std::string& unitId, AdFormat format, Callbacks callbacks) override;
  void Load(const std::string& unitId) override;
  bool IsReady(const std::string& unitId) const override;
  void Show(const std::string& unitId) override;
  bool Covers(Vector2 pixel) const override;
  void CreateBanner(const std::string& unitId, int width) override;
  void ShowBanner(const std::string& unitId) override;
  void HideBanner(const std::string& unitId) override;
  bool Set(const std::string& setting, const std::string& value) override;

 private:
  struct Unit {
    AdFormat format;
    Callbacks callbacks;
    bool isReady = false;
  };

  void Tell(const std::function<void()>& callback) const;
  void PayRevenue(const std::string& unitId) const;
  void Close(const Unit& unit) const;

  std::map<std::string, Unit> units;
  std::optional<double> rewardDelay = 0;
  int bannerWidth = 0;
  bool fillsBanners = false;
  Ref<StandInCard> banner;
};
