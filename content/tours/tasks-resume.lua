-- The tutorial goes on after a quit or a lost link in the middle of any guide.
EVERY = true

use("tutorial")

enter("new", "greeted")
server('role().c = "Newcomer" role().j = 4')
reenter("greeted")

local left = {}
follow_tutorial(43, function(id, row)
    local key = EVERY and id * 100 + row or id
    if left[key] then return end
    if not EVERY and StaticDataPool.instance.staticGuidePool:GetStaticDataVo(id, row + 1) then return end
    left[key] = true
    if id % 2 == 0 then
        drop_link()
        await("ConfirmPanel")
    end
    reenter("greeted")
    return true
end)
