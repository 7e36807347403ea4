import QtQuick
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage { titleKey: "beadInventoryTitle"; isSection: true }
}
