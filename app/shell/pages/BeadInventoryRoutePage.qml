import QtQuick
import Tessellane.Shell

RoutePage {
    wideView: TitleOnlyPage { titleKey: "beadInventoryTitle"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "beadInventoryTitle"; isSection: true }
}
