import QtQuick
import Tessellane.Components
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage { titleKey: "beadInventoryTitle"; isSection: true }
}
