import QtQuick
import Tessellane.Settings
import Tessellane.Shell

RoutePage {
    view: SettingsPage { focus: true }
}
