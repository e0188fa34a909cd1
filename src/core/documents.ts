export const gqlGetSchoolConfig = `
  query findAllSchoolConfig($fkSchool: FilterOnField, $key: FilterOnField) {
    findAllSchoolConfig(filter: { fkSchool: $fkSchool, key: $key }) {
      totalCount
      data {
        ID
        fkSchool
        key
        value
        active
        school {
          name
          ID
          code
        }
      }
    }
  }
`;
