import QtQuick
import Tessellane.Components
import Tessellane.Settings
import Tessellane.Shell

RoutePage {
    title: Texts.translate("settingsTitle")
    view: SettingsPage { focus: true }
}
