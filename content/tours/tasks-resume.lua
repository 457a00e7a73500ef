-- The tutorial goes on after a quit or a lost link at any of its rows.

use("tutorial")

enter("new", "greeted")
server('role().c = "Newcomer" role().j = 4')
reenter("greeted")

local left = {}
follow_tutorial(43, function(id, row)
    local key = id * 100 + row
    if left[key] then return end
    left[key] = true
    if id % 2 == 0 then
        drop_link()
        await("ConfirmPanel")
    end
    reenter("greeted")
    return true
end)
