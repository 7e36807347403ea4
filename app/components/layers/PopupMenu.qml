import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A menu at the item that is its parent, moved as far as the window's edges demand. Answers with the chosen value.
// An entry is {value, icon, label} and, as needed, hint, valueText, shortcut, checked with the tone of that, destructive,
// and the size of a stroke in place of the icon; {divider: true} draws a line, above a heading if it has a label, and
// {icon, label, entries: […]} opens others below it.
Popover {
    id: popup

    property var entries: []
    // They stay while it is open: the toolkit can crash when some go as it finds its size.
    property var shownEntries: []
    readonly property Binding entriesBefore: Binding {
        target: popup
        property: "shownEntries"
        value: popup.entries
        when: !popup.visible
        restoreMode: Binding.RestoreNone
    }
    // Stands above the entries.
    property Component header
    property real minimumWidth: 160
    property real maximumWidth: 286
    // Opens above its parent: for those at the lower edge of the window, which it would cover otherwise.
    property bool above: false
    // Lies at the lower edge of the window instead, as an ActionMenu may.
    property bool isSheet: false
    // Of the button that closes it there.
    property color cancelColor: scheme.accent
    // How far it hangs below its place there.
    property real drop: 0
    // Whoever opens it has chosen a place at the button.
    readonly property Binding sheetPlace: Binding {
        target: popup
        property: "y"
        value: popup.windowHeight // from where the margins push it back
        when: popup.isSheet
    }
    // For the scroll bar beside the entries.
    readonly property real barRoom: column.interactive ? 6 : 0
    readonly property real wantedWidth: rows.implicitWidth + leftPadding + rightPadding + barRoom
    readonly property real cancelRoom: cancel.visible ? cancel.implicitHeight + 12 : 0
    readonly property real room: above ? parent?.mapToItem(null, 0, 0).y ?? 0 : windowHeight

    padding: 8
    onOpened: if (isOpenedByKey) column.goToEnd(false)
    y: above ? -height - 8 : 0
    width: isSheet ? windowWidth : Math.max(minimumWidth, Math.min(maximumWidth, wantedWidth))
    height: Math.min(rows.implicitHeight + cancelRoom + topPadding + bottomPadding,
                     isSheet ? 0.82 * windowHeight : room - 16)

    contentItem: ColumnLayout {
        spacing: 12
        transform: Translate { y: popup.drop }

        MenuColumn {
            id: column
            Layout.fillWidth: true
            Layout.fillHeight: true

            ColumnLayout {
                id: rows
                width: parent.width - popup.barRoom
                spacing: 0

                Loader {
                    Layout.fillWidth: true
                    visible: Boolean(popup.header)
                    sourceComponent: popup.header
                }
                Repeater {
                    model: popup.shownEntries

                    Loader {
                        id: slot

                        required property var modelData

                        Layout.fillWidth: true
                        sourceComponent: modelData.divider ? line : modelData.entries ? group : row

                        Component {
                            id: line
                            Item {
                                implicitHeight: 16 + (heading.visible ? heading.height + 4 : 0)

                                Divider { y: 7; width: parent.width; color: popup.scheme.border }
                                Label {
                                    id: heading
                                    x: 12
                                    y: 16
                                    width: parent.width - 24
                                    visible: text !== ""
                                    text: slot.modelData.label ?? ""
                                    size: 12
                                    font.weight: 700
                                    color: popup.scheme.textSecondary
                                    elide: Text.ElideRight
                                }
                            }
                        }
                        Component {
                            id: group
                            PopupMenuGroup {
                                scheme: popup.scheme
                                entry: slot.modelData
                                onChosen: value => popup.closeWith(value)
                            }
                        }
                        Component {
                            id: row
                            PopupMenuRow {
                                scheme: popup.scheme
                                entry: slot.modelData
                                onClicked: popup.closeWith(slot.modelData.value)
                            }
                        }
                    }
                }
            }
        }
        OutlinedButton { // stays in sight, however many entries there are
            id: cancel
            Layout.fillWidth: true
            implicitHeight: 46
            visible: popup.isSheet
            scheme: popup.scheme
            color: popup.cancelColor
            text: Texts.translate("cancel")
            Keys.forwardTo: [column] // whose arrow keys lead here, too
            onClicked: popup.close()
        }
    }
}
