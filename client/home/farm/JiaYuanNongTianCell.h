#pragma once

#include "client/home/farm/Crop.h"
#include "engine/prelude.h"

class JiaYuanModel;
class JieQuRoleVo;
class StaticJiaYuanNongTianVo;

/// A field in the yard. It has no clock: its crop grows when the yard is drawn again.
class JiaYuanNongTianCell : public CropBed {
public:
    int index = 0;
    Ref<JiaYuanModel> nowModel;
    Ref<StaticJiaYuanNongTianVo> staticNongTianVo;
    std::string reward;
    int64_t endtime = 0;

    static std::string GetNongTianImageName(int type);

    void Create(int index, Ref<JiaYuanModel> jiayuanModel);
    void ShowView();
};

/// A neighbour's field, as the street shows it.
class JiaYuanNongTianSmallCell : public Component {
public:
    int index = 0;
    Ref<JieQuRoleVo> jieQuRoleVo;
    Ref<StaticJiaYuanNongTianVo> staticNongTianVo;
    std::string reward;
    int64_t endtime = 0;
    CHILD Ref<Image> imgTuDi;
    CHILD Ref<Image> imgZuoWu;

    void Create(int index, Ref<JieQuRoleVo> jieQuRoleVo);
    void ShowView();
};
