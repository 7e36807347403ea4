import QtQuick
import Tessellane.Shell

RoutePage {
    wideView: TitleOnlyPage { titleKey: "profileTitle"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "profileTitle"; isSection: true }
}
