import QtQuick
import Tessellane.Shell

RoutePage {
    wideView: TitleOnlyPage { titleKey: "settingsTitle"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "profileTitle"; isSection: true }
}
