import QtQuick
import Tessellane.Shell

RoutePage {
    wideView: TitleOnlyPage { titleKey: "tabHome"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "tabHome"; isSection: true }
}
