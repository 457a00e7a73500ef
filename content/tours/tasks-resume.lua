-- The tutorial goes on after a quit or a lost link at any of its rows.

use("tutorial")

enter("new", "greeted")
localStorage.setItem("NotichHeight", "70")
server('role().c = "Newcomer" role().j = 4')
reenter("greeted")

local left = {}
local function leave_once(id, row)
    local key = id * 100 + row
    if left[key] then return end
    left[key] = true
    if id % 2 == 0 then
        drop_link()
        await("ConfirmPanel")
    end
    reenter("greeted")
    return true
end
play_until(tutorial_over, {guided = leave_once, free = take_shortcut})
