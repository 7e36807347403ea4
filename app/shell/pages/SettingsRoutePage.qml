import QtQuick
import Tessellane.Components
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage { titleKey: "settingsTitle"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "profileTitle"; isSection: true }
}
