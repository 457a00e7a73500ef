-- A player who does only what the tutorial shows, and fights bosses when it shows nothing.

local STAGE_MAP = 2 -- a page of the bar

function skip_comic()
    await("SiGePanel")
    frames(2)
    drag("SiGePanel/btnMask", 0, 0)
    close("SiGePanel")
end

function guide() return GuideManager.Instance end

function stage() return DataPool.instance.fubenModel.guajiLevel end

local function lifted_button()
    local mask = guide().guideMaskPanel
    local info = mask and mask.nowGuideBtnInfo
    return info and info.active and info.btn
end

-- What the mask asks for, as a function that does it.
local function asked()
    local button = lifted_button()
    if button then return function() tap(button) end end
    if find("guideAreaMask") then return function() drag("guideAreaMask/texC", 0, 0) end end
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

local function busy()
    return GameLevelPanel.instance.inBossOrFuBenBattle or DataPool.instance.inFuBenBattle or find("GuideIconFlyPanel")
end

-- One step back to the road, past offers and whatever a guide has left open. False when the player is there.
local function head_back()
    if find("TapShield") then return true end -- it takes no tap before a pause
    local way = find("btnCloseBg") or MainDownPanel.instance:GetNowPage() ~= STAGE_MAP and "MainDownPanel/btnMap" or
                    find("btnCloseDesc")
    if way then drag(way, 0, 0) end
    return way
end

-- Cuts the stretch before the next guide to its last boss, who is sure to fall.
function take_shortcut()
    local last_boss = guide().nextOpenLevel - 1
    if stage() < last_boss then server('player.set_stage(%d) battle.force("win")', last_boss) end
end

-- Plays until `done` holds and nothing is left to answer. `hooks.guided(guide, row)` is called ahead of each guided
-- action, which is left out when it gives true; `hooks.free()` ahead of each boss that the player picks by himself;
-- `hooks.notice()` while an icon flies to the button that comes next.
function play_until(done, hooks)
    local PATIENCE = 900
    local idle, last_place = 0, nil
    hooks = hooks or {}
    while true do
        local action = asked()
        if hooks.notice and find("GuideIconFlyPanel2") then hooks.notice() end
        if action then
            if not (hooks.guided and hooks.guided(guide().nowStep, guide().nowIndex)) then action() end
        elseif not find("colliderObj") and not answer_popup() and guide().start and not guide().nowGuideVo and
               not busy() and not head_back() then
            if done() then return end
            if hooks.free then hooks.free() end
            drag("btnAttack", 0, 0)
        end
        idle = idle + (action and 100 or 1)
        local place = ("guide %d, row %d, stage %d"):format(guide().nowStep, guide().nowIndex, stage())
        wait(0.25)
        if place ~= last_place then last_place, idle = place, 0 end
        check(idle < PATIENCE, "the player gets past " .. place)
    end
end

function tutorial_over() return guide().nowStep > 42 end
