import QtQuick
import Tessellane.Components
import Tessellane.Settings

// What the user can set for the whole program.
FocusScope {
    id: page

    readonly property string title: Texts.translate("settingsTitle")

    component Group: Card {
        property alias heading: label.text
        property alias entries: rows.entries

        height: texts.height + 12

        Column {
            id: texts
            x: 6
            y: 6
            width: parent.width - 12

            Label {
                id: label
                x: 12
                width: parent.width - 24
                topPadding: 8
                bottomPadding: 4
                visible: text !== ""
                font.weight: 700
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                Accessible.role: Accessible.Heading
            }
            SettingsRows {
                id: rows
                width: parent.width
                onChosen: entry => settings.choose(entry.value)
            }
        }
    }

    focus: true

    SettingsEntries { id: settings }
    // A file may have been saved elsewhere meanwhile.
    onVisibleChanged: if (visible) settings.exportFolder.refresh()

    ColumnPane {
        margin: Metrics.margin(width, Metrics.Whole)
        endMargin: Metrics.endMargin(width, Metrics.Broad)
        bottomPadding: Metrics.footMargin
        spacing: 12

        SectionTitle {
            width: parent.width
            topPadding: Metrics.isWideLayout ? 8 : 2
            bottomPadding: 4
            text: page.title
        }
        Grid {
            id: groups

            readonly property real groupWidth: (width - (columns - 1) * columnSpacing) / columns

            width: parent.width
            columns: width >= 800 ? 2 : 1
            columnSpacing: 20
            rowSpacing: 20

            Group {
                width: groups.groupWidth
                entries: settings.shown(["quick", "keys"])
            }
            Group {
                width: groups.groupWidth
                heading: Texts.translate("backupExportSectionTitle")
                entries: [
                    ...settings.shown(["exports"]),
                    // Menus have no room for what it is about.
                    ...settings.shown(["backup"])
                               .map(entry => Object.assign(entry, {hint: Texts.translate("backupIntroBody")}))
                ]
            }
        }
    }
}
