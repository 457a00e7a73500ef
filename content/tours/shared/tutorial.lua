-- A player who does only what the tutorial shows, and fights bosses when it shows nothing.

function skip_comic()
    await("SiGePanel")
    frames(2)
    drag("SiGePanel/btnMask", 0, 0)
    close("SiGePanel")
end

function guide() return GuideManager.Instance end

local function stage() return DataPool.instance.fubenModel.guajiLevel end

local function lifted_button()
    local mask = guide().guideMaskPanel
    local info = mask and mask.nowGuideBtnInfo
    return info and info.active and info.btn
end

local function swap()
    local slots = guide().nowGuideVo.param
    local front, back = "heroCells" .. slots[0], "heroCells" .. slots[1]
    if find("buZhenMoveLtoR") then drag_to(back, front) else drag_to(front, back) end
    wait(0.2)
end

-- What the mask asks for, as a function that does it.
local function asked()
    local button = lifted_button()
    if button then return function() tap(button) end end
    if find("guideAreaMask") then return function() drag("guideAreaMask/texC", 0, 0) end end
    if find("guideBuZhenMask") then return swap end
end

-- From the front to the back.
local POPUPS = {
    "AchievementProgressPanel/btnOK", "HeroFirstGetLiHuiPanel/btnClose", "HeroFirstGetPanel/btnClose",
    "JuQingDialogPanel/btnSkip", "JuQingGuoGuanView/btnBg", "groupXinShouReward", "BattleResultPanel/btnCloseBg",
    "PVPResultPanel/btnOK", "OpenTipPanel/btnCloseBg", "OfflinePanel/btnCloseBg", "BattlePanel2/btnSkip",
}

function answer_popup()
    for _, button in ipairs(POPUPS) do
        if find(button) then return drag(button, 0, 0) or true end
    end
end

-- Beyond `walks_until` the stretches between two guides are cut to their last boss, who is sure to fall.
local function fight(walks_until)
    if GameLevelPanel.instance.inBossOrFuBenBattle or DataPool.instance.inFuBenBattle then return end
    local last_boss = guide().nextOpenLevel - 1
    if stage() >= walks_until and stage() < last_boss then
        server('player.set_stage(%d) battle.force("win")', last_boss)
    end
    EventCenter.instance:CallEvent(GameEventTypeDefine.ChangeMainMenu, 2)
    wait(0.7)
    drag("btnAttack", 0, 0)
end

-- Plays until that guide is reached. `before` is called with the guide and its row ahead of each guided action; when
-- it gives true, the action is left out.
function follow_tutorial(until_guide, before)
    local PATIENCE, WALKS_UNTIL = 900, 11
    local idle, last_place = 0, nil
    while guide().nowStep < until_guide or not guide().start do
        local action = asked()
        if action then
            if not (before and before(guide().nowStep, guide().nowIndex)) then action() end
        elseif not find("colliderObj") and not answer_popup() and guide().start and not guide().nowGuideVo then
            fight(WALKS_UNTIL)
        end
        idle = action and idle + 100 or idle + 1
        local place = guide().nowStep * 100 + guide().nowIndex
        wait(0.25)
        if place ~= last_place then last_place, idle = place, 0 end
        check(idle < PATIENCE, ("the tutorial gets past guide %d, row %d"):format(place // 100, place % 100))
    end
end
