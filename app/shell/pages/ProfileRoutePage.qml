import QtQuick
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage { titleKey: "profileTitle"; isSection: true }
}
