import QtQuick
import Tessellane.Components
import Tessellane.Settings

// What the user can set for the whole program.
FocusScope {
    component Group: Card {
        property alias entries: rows.entries

        signal chosen(entry: var)

        width: parent.width
        height: rows.height + 12

        SettingsRows {
            id: rows
            x: 6
            y: 6
            width: parent.width - 12
            onChosen: entry => parent.chosen(entry)
        }
    }

    SettingsEntries { id: settings }
    // A file may have been saved elsewhere meanwhile.
    onVisibleChanged: if (visible) settings.exportFolder.refresh()

    ColumnPane {
        margin: Metrics.margin(width, Metrics.Whole)
        endMargin: Metrics.endMargin(width)
        spacing: 12

        SectionTitle {
            width: parent.width
            topPadding: Metrics.isWideLayout ? 8 : 2
            bottomPadding: 4
            text: Texts.translate("settingsTitle")
        }
        Group {
            entries: settings.shown(["quick", "keys"])
            onChosen: entry => settings.choose(entry.value)
        }
        Label {
            width: parent.width
            topPadding: 12
            text: Texts.translate("backupExportSectionTitle")
            font.weight: 700
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
            Accessible.role: Accessible.Heading
        }
        Group {
            entries: [
                ...settings.shown(["exports"]),
                // Menus have no room for what it is about.
                ...settings.shown(["backup"])
                           .map(entry => Object.assign(entry, {hint: Texts.translate("backupIntroBody")}))
            ]
            onChosen: entry => settings.choose(entry.value)
        }
    }
}
