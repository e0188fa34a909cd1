/**
 * Three GraphQL query texts, kept as plain strings that a caller sends together with its
 * variables. The names after the dollar signs are the contract: a caller has to pass its variables
 * under exactly these names, and finds the answer under the name of the queried field. Lists come
 * wrapped in an object with `data`, and in places `totalCount`, so a reader has to go one level
 * deeper than the field itself.
 */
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

/**
 * Both variables are marked with "!", so a request that leaves one out or sends null fails
 * validation and gets no version at all.
 */
export const gqlCheckMobileVersion = `
  query getLatestMobileVersion($platform: String!, $bundleIdentifier: String!) {
    getLatestMobileVersion(platform: $platform, bundleIdentifier: $bundleIdentifier) {
      minSupportVersion
      version
      downloadURL
      message
    }
  }
`;

/**
 * The child is found by `IDChild` alone; `centreID` only picks the verification status of each
 * guardian. It is still required, so a caller needs a centre at hand even when it doesn't read the
 * guardians. The inner `childRelations` lead from an adult back to children and stop at name and
 * picture.
 */
export const gqlChildByID = `
  query childByID($IDChild: Int!, $centreID: Int!) {
    childByID(IDChild: $IDChild) {
      ID
      firstname
      lastname
      gender
      dateOfBirth
      imageKey
      imageKeyPresignedURL
      childAttributes {
        totalCount
        data {
          fkChild
          fkSchool
        }
      }
      currentClass {
        class {
          description
          fkLevel
          fkCentre
          label
          classTeachers {
            totalCount
            data {
              user {
                lastname
                firstname
                staffsByFkUser {
                  data {
                    displayName
                  }
                }
              }
            }
          }
        }
      }
      currentLevel {
        level {
          label
        }
      }
      childRelations {
        data {
          role {
            name
          }
          fkRelation
          type
          user {
            ID
            firstname
            lastname
            email
            gender
            homePhoneCountryCode
            homePhone
            mobilePhoneCountryCode
            mobilePhone
            imageKey
            imageKeyPresignedURL
            parent {
              ID
              identificationNo
              nationality
              race
              monthlyIncome
              highestQualification
              maritalStatus
              nricStatus
              firstname
              lastname
            }
            childRelations {
              data {
                child {
                  ID
                  firstname
                  lastname
                  imageKey
                  imageKeyPresignedURL
                }
              }
            }
          }
        }
      }
      guardianChildRelations {
        data {
          ID
          from
          to
          guardian {
            ID
            firstname
            lastname
            identificationNo
            email
            verification(centreID: $centreID) {
              status
            }
          }
        }
      }
    }
  }
`;
